import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';

let handler = () => {};

/** Plugs in the way back to the login when the server no longer knows who asks. */
export function onUnauthorized(next: () => void) {
  handler = next;
}

/** A 401 ends the session whose token it answered, not one that began since. A guest has none. */
export function refuseToken(sentToken: string) {
  if (!sentToken || sentToken !== ApiTokenService.getToken()) return;
  ApiTokenService.removeToken();
  handler();
}
