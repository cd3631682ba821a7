import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

/** Loads the SDK, where the build has an app id for it. */
async function load() {
  const { wechatAppId, wechatUniversalLink } = BuildConfig;
  await ThirdParties.consent;
  if (!wechatAppId) return;
  const sdk = await import('react-native-wechat-lib');
  await sdk.registerApp(wechatAppId, wechatUniversalLink);
  return sdk;
}

/** The login through WeChat. */
export const WeChat = {
  isSupported: async () => {
    const sdk = await load().catch(() => undefined);
    return !!(await sdk?.isWXAppInstalled().catch(() => false));
  },
  /** Lets the user agree in WeChat and answers the code for it; nothing when the user does not. */
  async authorise(): Promise<string | undefined> {
    const sdk = await load().catch(() => undefined);
    const answer = await sdk?.sendAuthRequest('snsapi_userinfo').catch(() => undefined);
    return answer?.code;
  },
};
