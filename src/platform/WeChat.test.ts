import { sendAuthRequest } from 'native-wechat';
import { ThirdParties } from './ThirdParties';
import { WeChat } from './WeChat';

jest.mock('./BuildConfig', () => ({ BuildConfig: { wechatAppId: 'id' } }));
jest.mock('native-wechat', () => ({ registerApp() {}, sendAuthRequest: jest.fn() }));

test('a login takes only the code that answers its own request', async () => {
  ThirdParties.start();
  const answer = (change: object) =>
    jest.mocked(sendAuthRequest).mockImplementationOnce(async request => {
      expect(request?.state).toBeTruthy();
      return { data: { code: 'code', state: request?.state, ...change } } as never;
    });
  answer({});
  expect(await WeChat.authorise()).toBe('code');
  answer({ state: 'another' });
  expect(await WeChat.authorise()).toBeUndefined();
});
