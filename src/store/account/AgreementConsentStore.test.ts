import { BuildConfig } from '../../platform/BuildConfig';

const { currentVersion, clientKey } = BuildConfig;
const KEY = `before_version_name_logistics_${clientKey}`;

const mockStored = new Map<string, string>();
const mockWrite = jest.fn(async (key: string, text: string) => void mockStored.set(key, text));
jest.mock('../../platform/Storage', () => ({
  Storage: { read: async (key: string) => mockStored.get(key) ?? null, write: mockWrite },
}));

const mockPush = { init: jest.fn(), setAlias: jest.fn(), deleteAlias: jest.fn(), stopPush: jest.fn() };
const mockCrashReport = { start: jest.fn() };
const mockWeChat = { registerApp: jest.fn(), isWechatInstalled: async () => true };
jest.mock('jpush-react-native', () => ({ __esModule: true, default: mockPush }));
jest.mock('@bugsnag/expo', () => ({ __esModule: true, default: mockCrashReport }));
jest.mock('native-wechat', () => mockWeChat);

const settle = () => new Promise(resolve => setTimeout(resolve));

/** How often push, crash reports and WeChat were started. */
const starts = () =>
  [mockPush.init, mockCrashReport.start, mockWeChat.registerApp].map(start => start.mock.calls.length);

/** A new start of the app. Push, crash reports and WeChat are all used before the consent. */
async function startApp(keys = { jpushKey: 'key', bugsnagKey: 'key', wechatAppId: 'id' }) {
  jest.resetModules();
  Object.assign(require('../../platform/BuildConfig').BuildConfig, keys);
  require('../../platform/Push').Push.setAlias('13800000001', 6);
  require('../../platform/CrashReport').createCrashReport();
  require('../../platform/WeChat').WeChat.isSupported();
  const { AgreementConsentStore } =
    require('./AgreementConsentStore') as typeof import('./AgreementConsentStore');
  await AgreementConsentStore.handleLocalAgreementStatus();
  await settle();
  return AgreementConsentStore;
}

beforeEach(() => {
  jest.clearAllMocks();
  mockStored.clear();
});

test('push, crash reports and WeChat start only after the consent, which is stored for the next start', async () => {
  const consent = await startApp();
  expect(consent.isCanShow).toBe(true);
  expect(starts()).toEqual([0, 0, 0]);

  await consent.handleClickKnow();
  await settle();
  expect(starts()).toEqual([1, 1, 1]);
  expect(mockPush.setAlias).toHaveBeenCalledWith({ alias: '13800000001', sequence: 6 });

  expect((await startApp()).isCanShow).toBe(false);
  expect(starts()).toEqual([2, 2, 2]);
});

test('push, crash reports and WeChat do not start if the consent is for another version or cannot be stored', async () => {
  mockStored.set(KEY, '0.9.0');
  const consent = await startApp();
  expect(consent.isCanShow).toBe(true);

  mockWrite.mockRejectedValueOnce(new Error('The storage is full'));
  await consent.handleClickKnow();
  await settle();
  expect(starts()).toEqual([0, 0, 0]);
});

test('push, crash reports and WeChat do not start without their keys', async () => {
  mockStored.set(KEY, `"${currentVersion}"`);
  const consent = await startApp({ jpushKey: '', bugsnagKey: '', wechatAppId: '' });
  expect(consent.isCanShow).toBe(false);
  expect(starts()).toEqual([0, 0, 0]);
});

test('push that was switched off stays off after a restart', async () => {
  mockStored.set(KEY, currentVersion).set('jpushState', 'close');
  await startApp();
  expect(mockPush.stopPush).toHaveBeenCalledTimes(1);
  const [named = 0] = mockPush.setAlias.mock.invocationCallOrder;
  expect(mockPush.deleteAlias.mock.invocationCallOrder[0]).toBeGreaterThan(named);
});
