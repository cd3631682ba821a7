import { playSandbox } from '../../jest/playSandbox';
import type { Fault } from '../../sandbox/Faults';
import { Router } from '../platform/Router';
import { Toast } from '../platform/Toast';
import { deleteDiskImageFile, getImageUrl, ImageFileType, uploadFile } from './Files';
import { resetImageURL, serviceConfig } from './ServiceConfig';

jest.mock('../platform/LocalFile', () => jest.requireActual('../platform/LocalFile.web'));

const PIXEL =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

const sandbox = playSandbox();

beforeAll(async () => {
  sandbox.logIn('13800000001');
  resetImageURL();
});
afterEach(Toast.hide);

const spoil = (fault: Partial<Fault>) => sandbox.command('fault', { path: 'UploadFile', ...fault });
const upload = () => uploadFile({ imagePath: PIXEL, fileName: 'pixel.png', photoScope: 'headPic' });

test('uploads a picture, shows it and deletes it', async () => {
  // A local file is its own address.
  expect(getImageUrl(ImageFileType.Normal, PIXEL)).toBe(PIXEL);
  const id = (await upload())!;
  expect(Toast.current).toMatchObject({ kind: 'success', text: '图片上传成功' });

  const show = async () => (await fetch(getImageUrl(ImageFileType.Normal, id))).headers.get('content-type');
  expect(await show()).toBe('image/png');
  expect(await deleteDiskImageFile([id])).toEqual([id]);
  expect(await show()).toMatch('application/json');
});

test.each<[string, Omit<Fault, 'path'>, string]>([
  ['the server fails', { status: 500 }, '服务器繁忙，请稍后重试'],
  ['its answer is no file id', { body: { success: true, result: [] } }, '上传失败，请稍后再试'],
])('a failed upload answers nothing and shows the reason: %s', async (_name, fault, text) => {
  await spoil(fault);
  expect(await upload()).toBeUndefined();
  expect(Toast.current?.text).toBe(text);
});

test('a late upload shows nothing after its screen was closed', async () => {
  const closed = { isOpen: () => false, isOnTop: () => false, hasStayed: () => false, lead() {} };
  jest.spyOn(Router, 'here').mockReturnValueOnce(closed);
  expect(await upload()).toEqual(expect.any(String));
  expect(Toast.current).toBeUndefined();
});

test('an upload may take longer than other requests', async () => {
  const limit = jest.replaceProperty(serviceConfig as { timeout: number }, 'timeout', 200);
  await spoil({ delay: 500 });
  expect(await upload()).toEqual(expect.any(String));
  limit.restore();
});

test('a failed deletion answers nothing and is shown', async () => {
  await spoil({ path: 'DeleteDiskFile', status: 500 });
  expect(await deleteDiskImageFile(['1'], true)).toBeUndefined();
  expect(Toast.current?.text).toBe('删除失败,请重试');
});
