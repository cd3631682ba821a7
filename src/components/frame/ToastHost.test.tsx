import { act, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { Toast } from '../../platform/Toast';
import { ToastHost } from './ToastHost';

test('a page that waits says so again after other toasts, until its work has ended', () => {
  render(<ToastHost />);
  const shows = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();
  let endWait = () => {};
  act(() => {
    endWait = Toast.wait('正在上传...');
  });
  shows('正在上传...');
  const spinner = screen.UNSAFE_getByType(ActivityIndicator);
  act(() => void Toast.loading('请稍后···'));
  expect(screen.UNSAFE_getByType(ActivityIndicator)).toBe(spinner);
  act(() => Toast.fail('服务器繁忙，请稍后重试'));
  shows('服务器繁忙，请稍后重试');
  act(Toast.hide);
  shows('正在上传...');
  act(endWait);
  expect(screen.queryByText('正在上传...')).toBeNull();
});
