import { AuthApi } from '../../api/AuthApi';
import type { LoginAnswer } from '../../api/auth/LoginServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { WeChat } from '../../platform/WeChat';
import { LoginStore } from './LoginStore';

/** Logs in by the user's WeChat identity. */
export const WeChatLogin = {
  /** Both the phone and the platform must offer it. */
  async isOffered() {
    if (!(await WeChat.isSupported())) return false;
    const offer = await AuthApi.getLoginService()
      .getCodeTypeKey('wechatSet')
      .catch(() => false);
    return !!offer;
  },

  /** Logs in the account that is bound to the identity, or asks for a phone to bind. */
  async threePartLogin() {
    const wxCode = await WeChat.authorise();
    if (!wxCode) return;
    const attempt = LoginStore.beginLogin();
    Toast.loading('登录中...');
    try {
      const { haveUser, openId = '' } = await AuthApi.getLoginService().getWxOpenId('wechatSet', wxCode);
      if (haveUser)
        return await LoginStore.handleAfterLogin(
          await AuthApi.getLoginService().wxLogin({ openId }),
          '',
          attempt,
        );
      Toast.hide();
      if (attempt.isWanted() && attempt.here.isOnTop()) Router.push('WXBindPhoe', { openId });
    } catch (reason) {
      tellFailure(reason);
    }
  },

  wxSmsLogin(openId: string, accountName: string, code: string): DealData<LoginAnswer> {
    const attempt = LoginStore.beginLogin();
    Toast.loading('登录中...');
    return {
      requestPromise: () =>
        AuthApi.getLoginService().wxLogin({
          openId,
          accountName,
          scope: 'logon',
          terminalWxType: 'enterprise',
          code,
        }),
      dealResponse: answer => LoginStore.handleAfterLogin(answer, accountName, attempt),
    };
  },
};
