import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import type { ComponentProps } from 'react';
import { holdAnswers, playSandbox, settled } from '../../../../jest/playSandbox';
import { notShown } from '../../../api/Refusal';
import { ServiceHttpClient } from '../../../api/ServiceHttpClient';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { ConsignmentPayStore } from '../../../store/pay/ConsignmentPayStore';
import { CheckPayPwd } from './CheckPayPwd';

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
const popTo = jest.spyOn(Router, 'popTo').mockImplementation(() => {});

const sandbox = playSandbox();
beforeEach(async () => {
  await sandbox.command('reset');
  jest.clearAllMocks();
  sandbox.logIn('13800000001');
});
afterEach(() => act(Toast.hide));

const press = (key: string) => fireEvent.press(screen.getByText(key));
const type = (digits: string) => [...digits].forEach(press);
const told = (text: string | RegExp) => waitFor(() => expect(Toast.current?.text).toMatch(text));
const free = () => waitFor(() => expect(screen.getByText('完成')).toBeEnabled());
const open = (props: ComponentProps<typeof CheckPayPwd>) => render(<CheckPayPwd {...props} />);

test('the sixth digit and "完成" together start only one check', async () => {
  const checkPwdSuccess = jest.fn();
  open({ pwdType: 4, checkPwdSuccess });
  press('完成');
  await told('密码错误');
  await free();
  type('123456');
  press('完成');
  press('完成');
  await waitFor(() => expect(checkPwdSuccess).toHaveBeenCalledWith('123456'));
  await free();
  press('完成');
  await free();
  expect(checkPwdSuccess).toHaveBeenCalledTimes(1);
  expect(await sandbox.command('requests', { path: 'ValidPayPassword' })).toHaveLength(1);
});

test('after a wrong password, a failed check or a failed action, the user can try again', async () => {
  const checkPwdSuccess = jest.fn().mockRejectedValueOnce(notShown('解除绑定失败!'));
  open({ pwdType: 4, checkPwdSuccess });
  type('123450');
  await told(/^密码校验失败!$/);
  await sandbox.command('fault', { path: 'ValidPayPassword', status: 500 });
  await free();
  fireEvent.press(screen.getByLabelText('删除'));
  press('6');
  await told('密码校验失败!\n服务器繁忙');
  await free();
  press('完成');
  await told('解除绑定失败!');
  await free();
  press('完成');
  await waitFor(() => expect(checkPwdSuccess).toHaveBeenCalledTimes(2));
});

test('if the user leaves the page, a late answer does not start the action', async () => {
  const checkPwdSuccess = jest.fn();
  const { unmount } = open({ pwdType: 4, checkPwdSuccess });
  type('123456');
  unmount();
  await settled();
  expect(checkPwdSuccess).not.toHaveBeenCalled();
});

test('after a timeout, a late answer does not start the action', async () => {
  jest.spyOn(ServiceHttpClient, 'handleTimeout').mockReturnValueOnce(100);
  const checkPwdSuccess = jest.fn();
  const answer = holdAnswers('ValidPayPassword');
  open({ pwdType: 4, checkPwdSuccess });
  type('123456');
  await told('密码校验失败!');
  answer();
  await settled();
  expect(checkPwdSuccess).not.toHaveBeenCalled();
});

test('a payment by oil card checks the password of the oil card', async () => {
  const checkPwdSuccess = jest.fn();
  ConsignmentPayStore.setPayType('电子油卡支付');
  open({ pwdType: 4, checkPwdSuccess });
  type('123456');
  await told('油卡支付密码错误');
  await free();
  ConsignmentPayStore.setPayType('');
  press('完成');
  await waitFor(() => expect(checkPwdSuccess).toHaveBeenCalled());
});

test('a first password can be sent again after a lost request', async () => {
  sandbox.logIn('13800000004');
  await sandbox.command('fault', { path: 'SetPayPassword', cut: true });
  open({ pwdType: 3, screen: 'MineWallet', pwd: () => '908172' });
  type('908172');
  await told('没有收到操作结果');
  await free();
  press('完成');
  await told('密码设置成功!');
});

test('a new password is typed twice, and its digits appear in no parameter, address, body or report', async () => {
  const report = jest.spyOn(BugsnagHelper, 'notify').mockImplementation(() => {});
  const { unmount } = open({ pwdType: 2, screen: 'MineWallet', oldPwd: () => '123456' });
  type('908172');
  await waitFor(() => expect(push).toHaveBeenCalled());
  const [, next] = push.mock.calls[0];
  expect(JSON.stringify(next)).not.toContain('908172');
  unmount();

  open(next as object);
  type('908173');
  await told('两次密码不一致');
  await free();
  await sandbox.command('fault', { path: 'SetPayPassword', status: 500 });
  fireEvent.press(screen.getByLabelText('删除'));
  press('2');
  // It is not known whether the password was set. The next press checks that first.
  await told('服务器繁忙');
  await free();
  press('完成');
  await told('密码设置成功!');
  expect(popTo).toHaveBeenCalledWith('MineWallet');
  const traces = [await sandbox.command('requests'), report.mock.calls.map(([reason]) => String(reason))];
  expect(JSON.stringify(traces)).not.toMatch(/908172|123456/);
});
