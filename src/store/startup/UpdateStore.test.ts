/*
 * Drives the shared `UpdateStore` through a script update, with the server API and `ScriptUpdate`
 * replaced by mocks. The table test feeds package descriptions to `checkUpdate` and reads
 * `isUpdate`; the other test runs `update` through a failure, then a success. Both use one store
 * instance, so the setup before each test must withdraw the earlier offer.
 */
import { runInAction } from 'mobx';
import { BuildConfig } from '../../platform/BuildConfig';
import { Screen } from '../../platform/Screen';
import { ScriptUpdate } from '../../platform/ScriptUpdate';
import { Toast } from '../../platform/Toast';
import { UpdateStore } from './UpdateStore';

// With no answer `checkPackage` throws, and a check that is not manual swallows that, leaving only
// the script check to act.
jest.mock('../../api/UpdateApi', () => ({ UpdateApi: { autoUpdate: async () => undefined } }));
jest.mock('../../platform/ScriptUpdate', () => ({
  ScriptUpdate: {
    isOn: true,
    check: jest.fn(),
    runningLabel: async () => undefined,
    download: jest.fn(),
    restart: jest.fn(),
  },
}));
const client = jest.mocked(ScriptUpdate);

const { role, appName } = BuildConfig;
/**
 * `checkUpdate` returns no promise to await; a timer fires only after the mocked promise chains
 * have run.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  // On iOS `checkUpdate` never reaches the script check.
  Screen.isIOS = false;
  jest.clearAllMocks();
  Toast.hide();
  UpdateStore.closeUpdate();
});

test.each`
  data                                                           | isOffered
  ${{ role, isAllUpdate: true }}                                 | ${true}
  ${{ role: 'driver', isAllUpdate: true }}                       | ${false}
  ${{ role, isAllUpdate: false, targetClients: [appName] }}      | ${true}
  ${{ role, isAllUpdate: false, targetClients: ['另一个应用'] }} | ${false}
  ${{ role, isAllUpdate: false }}                                | ${false}
  ${undefined}                                                   | ${false}
`('a script package described as $data is offered: $isOffered', async ({ data, isOffered }) => {
  // For undefined `data`, `JSON.stringify` drops the key, so the store parses `{}` and offers
  // nothing.
  client.check.mockResolvedValue({ description: JSON.stringify({ data }), isMandatory: false });
  UpdateStore.checkUpdate();
  await settle();
  expect(UpdateStore.isUpdate).toBe(isOffered);
});

test('a failed update can be tried again, and a successful one restarts the app once', async () => {
  runInAction(() => {
    UpdateStore.isUpdate = true;
  });
  client.download.mockRejectedValueOnce(new Error('The connection was lost'));
  await UpdateStore.update();
  expect(UpdateStore).toMatchObject({ isUpdate: true, isUpdating: false });
  expect(Toast.current?.text).toBe('更新失败，请稍后重试');

  // A failed expectation in here is caught by `update`, and shows up only through the missing
  // restart below.
  client.download.mockImplementationOnce(async onProgress => {
    onProgress(5, 0);
    expect(UpdateStore.downProgress).toBe(0);
    // 5 of 20 is 25 percent; the zero total above must give 0.
    onProgress(5, 20);
    expect(UpdateStore.downProgress).toBe(25);
    return true;
  });
  // The first call sets `isUpdating` before its first await, so the second returns at once.
  await Promise.all([UpdateStore.update(), UpdateStore.update()]);
  expect(client.restart).toHaveBeenCalledTimes(1);
  expect(UpdateStore.isUpdate).toBe(false);
});
