import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';

const endings: (() => void)[] = [];

/** The time from login to logout. */
export const AccountSession = {
  get isLogin() {
    return !!ApiTokenService.getToken();
  },

  /** Answers a function that tells whether this session is still running. */
  current() {
    const token = ApiTokenService.getToken();
    return () => ApiTokenService.getToken() === token;
  },

  /** A store with data of the user registers here how to clear it. */
  onEnd(forget: () => void) {
    endings.push(forget);
  },

  end() {
    ApiTokenService.removeToken();
    for (const forget of endings) forget();
  },
};
