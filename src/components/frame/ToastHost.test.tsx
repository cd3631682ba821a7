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

test('a message in the background waits until the user is back', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  act(() => Toast.setSeen(false));
  act(() => Toast.fail('账户余额不足'));
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('账户余额不足')).toBeOnTheScreen();
  act(() => Toast.setSeen(true));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('账户余额不足')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('账户余额不足')).toBeNull();
  jest.useRealTimers();
});
