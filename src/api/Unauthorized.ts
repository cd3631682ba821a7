import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';

let handler = () => {};

/** Sets the function that returns to the login screen after a 401. */
export function onUnauthorized(next: () => void) {
  handler = next;
}

/** Ends the session after a 401, but not a new session that has another token by now. */
export function refuseToken(sentToken: string) {
  if (!sentToken || sentToken !== ApiTokenService.getToken()) return;
  ApiTokenService.removeToken();
  handler();
}
