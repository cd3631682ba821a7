import { AuditState } from '../../enums/AuthEnums';
import { AccountSession } from '../../model/AccountSession';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { AuthStore } from './AuthStore';

interface Refusals {
  /** What a driver's account is told. */
  driver?: string;
  /** What an enterprise without certification is told. */
  uncertified?: string;
  /** A guest comes back to this screen after the login. */
  returns?: boolean;
}

/** Whether the user may go on: never as a guest, and not as one of those for whom there is a text. Says why not. */
export async function may({ driver, uncertified, returns }: Refusals = {}) {
  if (!AccountSession.isLogin) {
    if (returns) Router.push('LoginScreen', { showBack: true });
    else Router.reset('LoginScreen');
    return false;
  }
  if (driver && GlobalDataUtils.getIsDriver()) {
    Toast.fail(driver);
    return false;
  }
  if (!uncertified) return true;
  const here = Router.here();
  if (!(await AuthStore.learn()) || !here.isOnTop()) return false;
  if (AuthStore.status !== AuditState.Audited) Toast.show(uncertified);
  return AuthStore.status === AuditState.Audited;
}
