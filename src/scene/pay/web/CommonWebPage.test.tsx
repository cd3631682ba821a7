import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { CommonWebPage } from './CommonWebPage';

/** Posts a message from the web page to the app. */
let post: (text: string) => void;
jest.mock('../../../platform/WebView', () => ({
  WebView: ({ onMessage }: { onMessage: typeof post }) => {
    post = onMessage;
    return null;
  },
}));

const done: string[] = [];
jest.spyOn(Router, 'close').mockImplementation(scene => void done.push(`close ${scene}`));
jest.spyOn(Router, 'popTo').mockImplementation(scene => void done.push(`popTo ${scene}`));
const callBack = () => void done.push('paid');
const rightCall = () => void done.push('home');

beforeEach(() => {
  done.length = 0;
  render(<CommonWebPage url="https://bank.example.com" {...{ callBack, rightCall }} />);
});
afterEach(() => act(Toast.hide));

const closed = 'close CommonWebPage';

test.each<[event: unknown, outcome: string[], toast: string]>([
  [{ eventName: 'onPayComplete', data: 'success' }, [closed, 'paid'], ''],
  [{ eventName: 'onPayComplete', data: true }, [closed, 'paid'], ''],
  [{ eventName: 'onPayComplete', data: 'SUCCESS' }, [], ''],
  [{ eventName: 'onPayComplete', data: 'true' }, [], ''],
  [{ eventName: 'onTakeResult', data: '{"result":true}' }, [closed, 'popTo MainScreen'], ''],
  [{ eventName: 'onTakeResult', data: { errorMsg: '账户已冻结' } }, [], '账户已冻结'],
  [{ eventName: 'onTakeResult', data: '{' }, [], ''],
  [{ eventName: 'onWithdrawSuccess' }, [closed], '提现已申请!'],
  [{ eventName: 'onRechargeSuccess' }, [closed], '充值已完成!'],
  [{ eventName: 'onCloseH5' }, [closed], ''],
  [{ eventName: 'onElse' }, [], ''],
  ['closeH5', [], ''],
  [null, [], ''],
])('the message %j from a bank’s page does %j, once', (event, outcome, toast) => {
  act(() => {
    post(JSON.stringify(event));
    if (outcome.length) post(JSON.stringify(event));
    post('no JSON');
  });
  expect(done).toEqual(outcome);
  expect(Toast.current?.text ?? '').toBe(toast);
});

test('"返回首页" closes the page first, and a later message about a payment is ignored', () => {
  fireEvent.press(screen.getByText('返回首页'));
  act(() => post('{"eventName":"onPayComplete","data":"success"}'));
  expect(done).toEqual([closed, 'home']);
});
