import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

/** Loads the SDK if the build has an app id for it. */
async function load() {
  const { wechatAppId: appid, wechatUniversalLink: universalLink } = BuildConfig;
  await ThirdParties.consent;
  if (!appid) return;
  const sdk = await import('native-wechat');
  sdk.registerApp({ appid, universalLink });
  return sdk;
}

const client = load();

/** Login with WeChat. */
export const WeChat = {
  isSupported: async () => !!(await (await client)?.isWechatInstalled()),
  /** Opens WeChat and answers the code for the login, or nothing if the user refuses. */
  async authorise(): Promise<string | undefined> {
    // Without a state, the SDK ends the app on iPhones. With it, an answer to another request is noticed.
    const state = Math.random().toString(36).slice(2);
    const request = { scope: 'snsapi_userinfo', state };
    const answer = await (await client)?.sendAuthRequest(request).catch(() => undefined);
    return answer?.data.state === state ? answer.data.code : undefined;
  },
};
