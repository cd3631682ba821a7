import { TokenStorage } from './TokenStorage';

/** Holds the access token: in memory for every request, in protected storage for the next start. */
export class ApiTokenService {
  private static readonly TokenKey = 'Admin-Token';
  private static TokenValue = '';
  /** Storage takes one change after the other, so that a removal never overtakes the write before it. */
  private static storing: Promise<unknown> = Promise.resolve();

  static getTokenKey() {
    return ApiTokenService.TokenKey;
  }

  static getToken() {
    return ApiTokenService.TokenValue;
  }

  static setToken(token: string | null | undefined) {
    const value = token ?? '';
    ApiTokenService.TokenValue = value;
    ApiTokenService.store(() => TokenStorage.write(ApiTokenService.TokenKey, value));
  }

  /** Takes the stored token into memory, unless a login has set a newer one meanwhile. */
  static async syncToken(callback?: (token: string | null) => void) {
    const before = ApiTokenService.TokenValue;
    const stored = await TokenStorage.read(ApiTokenService.TokenKey);
    if (ApiTokenService.TokenValue === before) ApiTokenService.TokenValue = stored ?? '';
    callback?.(stored);
  }

  static removeToken() {
    const ended = ApiTokenService.TokenValue;
    ApiTokenService.TokenValue = '';
    return ApiTokenService.store(() => TokenStorage.remove(ApiTokenService.TokenKey, ended));
  }

  private static store(change: () => Promise<unknown>) {
    ApiTokenService.storing = ApiTokenService.storing.then(change).catch(() => {});
    return ApiTokenService.storing;
  }
}
