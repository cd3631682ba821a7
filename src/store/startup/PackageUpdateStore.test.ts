import { when } from 'mobx';
import { playSandbox, settled } from '../../../jest/playSandbox';
import { releaseApp } from '../../../sandbox/updates';
import { BuildConfig } from '../../platform/BuildConfig';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { PackageUpdateStore } from './PackageUpdateStore';
import { UpdateStore } from './UpdateStore';

const mockInstall = jest.fn();
// Uses the browser's download and digest. Only the installer is replaced.
jest.mock('../../platform/PackageInstaller', () => {
  const { downloadPackage } = jest.requireActual('../../platform/PackageInstaller.web');
  return {
    downloadPackage: async (...download: unknown[]) => ({
      ...(await downloadPackage(...download)),
      install: mockInstall,
    }),
  };
});

const sandbox = playSandbox();
beforeAll(async () => {
  BuildConfig.auto_update_url = sandbox.url;
  Screen.isIOS = false;
});
beforeEach(() => {
  sandbox.platform.reset();
  PackageUpdateStore.refuse();
  Toast.hide();
  mockInstall.mockClear();
});

const fault = (how: object) => sandbox.command('fault', how);

let version = 1;
async function offer(given = {}) {
  releaseApp(sandbox.platform, { appVersion: `2.${version++}`, ...given });
  UpdateStore.checkUpdate();
  await settled();
}

test('a package is installed only if its digest is right', async () => {
  await offer();
  await PackageUpdateStore.install();
  expect(mockInstall).toHaveBeenCalledTimes(1);

  for (const md5Sum of ['0'.repeat(32), '']) {
    PackageUpdateStore.refuse();
    await offer({ md5Sum, forceUpdate: true });
    await PackageUpdateStore.install();
    expect(Toast.current?.text).toBe('安装包校验失败，请重新下载');
    expect(PackageUpdateStore).toMatchObject({ isUpdating: false, offer: { isMandatory: true } });
  }
  expect(mockInstall).toHaveBeenCalledTimes(1);
});

test('a failed download can be tried again', async () => {
  await offer({ forceUpdate: true });
  await fault({ path: 'freight.apk', cut: true });
  await PackageUpdateStore.install();
  expect(Toast.current?.text).toBe('更新失败，请稍后重试');
  await PackageUpdateStore.install();
  expect(mockInstall).toHaveBeenCalledTimes(1);
});

test('after the user has stopped the download, the package is offered again only if he asks for it', async () => {
  await offer();
  const download = PackageUpdateStore.install();
  await when(() => PackageUpdateStore.isUpdating);
  PackageUpdateStore.refuse();
  await download;
  expect(mockInstall).not.toHaveBeenCalled();
  expect(Toast.current).toBeUndefined();

  UpdateStore.checkUpdate();
  await settled();
  expect(PackageUpdateStore.offer).toBeUndefined();
  UpdateStore.checkUpdate(true);
  await settled();
  expect(PackageUpdateStore.offer).toBeDefined();
});

test.each`
  answer                   | manual   | toast
  ${undefined}             | ${true}  | ${'当前已是最新版本!'}
  ${undefined}             | ${false} | ${undefined}
  ${{ status: 503 }}       | ${true}  | ${'暂未获取到版本信息!'}
  ${{ status: 503 }}       | ${false} | ${undefined}
  ${{ body: { code: 0 } }} | ${true}  | ${'暂未获取到版本信息!'}
`(
  'without a newer version: the answer $answer, asked by the user: $manual, shows $toast',
  async ({ answer, manual, toast }) => {
    if (answer) {
      await fault({ path: 'GetVersion', ...answer });
    }
    UpdateStore.checkUpdate(manual);
    await settled();
    expect(Toast.current?.text).toBe(toast);
    expect(PackageUpdateStore.offer).toBeUndefined();
  },
);
