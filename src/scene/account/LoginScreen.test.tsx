import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import { AppFrame } from '../../components/frame/AppFrame';
import { BuildConfig } from '../../platform/BuildConfig';
import { CUSTOM_SERVER_KEY, withAddresses } from '../../platform/CustomServer';
import { Toast } from '../../platform/Toast';
import { WeChatLogin } from '../../store/account/WeChatLogin';
import { LoginScreen } from './LoginScreen';

beforeEach(async () => {
  jest.spyOn(WeChatLogin, 'isOffered').mockResolvedValue(true);
  render(
    <AppFrame>
      <LoginScreen />
    </AppFrame>,
  );
  // The last part of the page is loaded a moment later.
  await screen.findByLabelText('微信登录');
});

const logInAs = async (phone: string, password: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('请输入登录手机号'), phone);
  fireEvent.changeText(screen.getByPlaceholderText('请输入密码'), password);
  await act(async () => fireEvent.press(screen.getByText('登录')));
};

test('without an editor phone and password in the build, the server addresses cannot be opened, and old ones do not count', async () => {
  await logInAs('', '');
  await waitFor(() => expect(Toast.current?.text).toBe('请输入登录账号!'));
  expect(screen.queryByText('修改地址')).toBeNull();
  expect(withAddresses('https://a.cn', '{"appApi":"https://old.cn"}').appApi).toBe('https://a.cn');
});

test('the editor phone and password open the server addresses, which are stored for the next start', async () => {
  const store = jest.spyOn(SecureStore, 'setItem').mockImplementation(() => {});
  Object.assign(BuildConfig, { editorPhone: '10000000000', editorPassword: '654321' });
  // After a first try, the app is ready for a login. Even then, this pair must only open the dialog.
  await logInAs('', '');
  await waitFor(() => expect(Toast.current?.text).toBe('请输入登录账号!'));
  const sent = jest.spyOn(globalThis, 'fetch');
  await logInAs('10000000000', '654321');
  fireEvent.changeText(await screen.findByPlaceholderText('请输入webApi地址'), 'https://example.com');
  fireEvent.press(screen.getByText('确定'));
  expect(screen.getByText(/^保存成功/)).toBeTruthy();
  const [key, addresses] = store.mock.calls[0];
  expect(sent).not.toHaveBeenCalled();
  expect([key, JSON.parse(addresses).webApi]).toEqual([CUSTOM_SERVER_KEY, 'https://example.com']);
});
