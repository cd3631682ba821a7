import { AuthApi } from '../../api/AuthApi';
import type { LoginAnswer } from '../../api/auth/LoginServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { WeChat } from '../../platform/WeChat';
import { LoginStore } from './LoginStore';

export const WeChatLogin = {
  /** The phone and the platform must both support it. */
  async isOffered() {
    if (!(await WeChat.isSupported())) return false;
    const offer = await AuthApi.getLoginService()
      .getCodeTypeKey('wechatSet')
      .catch(() => false);
    return !!offer;
  },

  /** Logs in with WeChat. If the WeChat user has no account yet, he must bind a phone number. */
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
