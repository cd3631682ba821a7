import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

/** Loads the SDK, where the build has an app id for it. */
async function load() {
  const { wechatAppId: appid, wechatUniversalLink: universalLink } = BuildConfig;
  await ThirdParties.consent;
  if (!appid) return;
  const sdk = await import('native-wechat');
  sdk.registerApp({ appid, universalLink });
  return sdk;
}

const client = load();

/** The login through WeChat. */
export const WeChat = {
  isSupported: async () => !!(await (await client)?.isWechatInstalled()),
  /** Lets the user agree in WeChat and answers the code for it; nothing when the user does not. */
  async authorise(): Promise<string | undefined> {
    const answer = await (await client)?.sendAuthRequest().catch(() => undefined);
    return answer?.data.code;
  },
};
