import { Toast } from './Toast';

test('a kept loading toast comes back after other toasts, until its work has ended', () => {
  const shown = () => Toast.current?.text;
  Toast.loading('正在上传...');
  let isAwaited = true;
  const letGo = Toast.keepLoading(() => isAwaited);
  Toast.hideLoading();
  expect(shown()).toBe('正在上传...');
  Toast.fail('服务器繁忙，请稍后重试');
  expect(shown()).toBe('服务器繁忙，请稍后重试');
  Toast.hide();
  expect(shown()).toBe('正在上传...');
  isAwaited = false;
  Toast.hide();
  expect(shown()).toBeUndefined();
  letGo();
  expect(shown()).toBeUndefined();
});
