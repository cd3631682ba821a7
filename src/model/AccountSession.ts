import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';

const endings: (() => void)[] = [];

/** The time between a login and its end, whoever ends it. */
export const AccountSession = {
  get isLogin() {
    return !!ApiTokenService.getToken();
  },

  /** Answers a test whether the session that asks now still runs. */
  current() {
    const token = ApiTokenService.getToken();
    return () => ApiTokenService.getToken() === token;
  },

  /** Where a store is made that holds something of its user, it says here how it forgets it. */
  onEnd(forget: () => void) {
    endings.push(forget);
  },

  end() {
    ApiTokenService.removeToken();
    for (const forget of endings) forget();
  },
};
