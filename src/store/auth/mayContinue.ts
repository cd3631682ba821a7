import { AuditState } from '../../enums/AuthEnums';
import { AccountSession } from '../../model/AccountSession';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { whyUncertified } from '../account/whyUncertified';
import { AuthStore } from './AuthStore';

interface Refusals {
  /** The message for drivers. Without it, drivers may continue. */
  driver?: string;
  /** The message for enterprises without certification. Without it, they may continue. */
  uncertified?: string;
  /** After the login, a guest returns to this screen. */
  returns?: boolean;
}

/** Whether the user may continue. Guests never may: they see the login screen. Others see the reason. */
export async function mayContinue({ driver, uncertified, returns }: Refusals = {}) {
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
  if (!(await AuthStore.learn()) || !here.hasStayed()) return false;
  if (AuthStore.status !== AuditState.Audited) Toast.show(whyUncertified(uncertified, AuthStore.status));
  return AuthStore.status === AuditState.Audited;
}
