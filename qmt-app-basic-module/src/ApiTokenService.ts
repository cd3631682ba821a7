import { makeAutoObservable, runInAction } from 'mobx';
import { TokenStorage } from './TokenStorage';

/** Holds the access token: in memory for every request, in protected storage for the next start. */
export class ApiTokenService {
  private static readonly TokenKey = 'Admin-Token';
  private static readonly memory = makeAutoObservable({ token: '' });
  /** Writes and removals run one after another: a removal must not overtake the write before it. */
  private static storing: Promise<unknown> = Promise.resolve();

  static getTokenKey() {
    return ApiTokenService.TokenKey;
  }

  static getToken() {
    return ApiTokenService.memory.token;
  }

  static setToken(token: string | null | undefined) {
    const value = token ?? '';
    ApiTokenService.keep(value);
    ApiTokenService.store(() => TokenStorage.write(ApiTokenService.TokenKey, value));
  }

  /** Reads the stored token into memory, unless a login has set a newer one meanwhile. */
  static async syncToken(callback?: (token: string | null) => void) {
    const before = ApiTokenService.getToken();
    const stored = await TokenStorage.read(ApiTokenService.TokenKey);
    if (ApiTokenService.getToken() === before) ApiTokenService.keep(stored ?? '');
    callback?.(stored);
  }

  static removeToken() {
    const ended = ApiTokenService.getToken();
    ApiTokenService.keep('');
    return ApiTokenService.store(() => TokenStorage.remove(ApiTokenService.TokenKey, ended));
  }

  private static keep(token: string) {
    runInAction(() => {
      ApiTokenService.memory.token = token;
    });
  }

  private static store(change: () => Promise<unknown>) {
    ApiTokenService.storing = ApiTokenService.storing.then(change).catch(() => {});
    return ApiTokenService.storing;
  }
}
