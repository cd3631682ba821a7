import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { storedTokenRead } from './ServiceConfig';

let handler = () => {};

/** Plugs in the way back to the login when the server no longer knows who asks. */
export function onUnauthorized(next: () => void) {
  handler = next;
}

/**
 * A 401 ends the session whose token it answered, not one that began since. The first requests leave before the
 * stored token has been read: their 401 says nothing about it.
 */
export async function refuseToken(sentToken: string) {
  await storedTokenRead;
  if (sentToken !== ApiTokenService.getToken()) return;
  if (sentToken) ApiTokenService.removeToken();
  handler();
}
