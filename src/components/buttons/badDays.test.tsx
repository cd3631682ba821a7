import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { createRef } from 'react';
import { holdAnswers, playSandbox } from '../../../jest/playSandbox';
import type { Fault } from '../../../sandbox/Faults';
import { AuthApi } from '../../api/AuthApi';
import { NOT_KNOWN, NOT_KNOWN_YET, noAnswer } from '../../api/Refusal';
import { ServiceHttpClient } from '../../api/ServiceHttpClient';
import { FeedBackFrom } from '../../enums/AuthEnums';
import { HeldPage } from '../../platform/HeldPage';
import { Toast } from '../../platform/Toast';
import { CommonRow } from '../forms/CommonRow/CommonRow';
import { AppFrame } from '../frame/AppFrame';
import { SubmitButton } from './SubmitButton';

const path = 'AddFeedBackInfo';

const sandbox = playSandbox();
const stored = () =>
  sandbox.platform.records.feedback.filter(({ entries }) => entries[0].contetns === '磅单');

beforeAll(() => {
  NetWorkStore.showTip = Toast.show;
});
beforeEach(async () => {
  await sandbox.command('reset');
  sandbox.logIn('13800000001');
});
afterEach(() => act(Toast.hide));

const store = () =>
  AuthApi.getFeedBackService().addFeedBackInfo({
    contents: '磅单',
    feedBackID: '',
    feedBackFrom: FeedBackFrom.FromEnterprise,
    picID: [],
  });
const send = () => ({ requestPromise: store, dealResponse: () => Toast.success('提交成功') });

async function press() {
  await act(async () => Toast.loading('提交中...'));
  fireEvent.press(screen.getByText('提交'));
}
const told = (text: string) => waitFor(() => expect(Toast.current?.text).toBe(text));
const free = () => waitFor(() => expect(screen.getByText('提交')).toBeEnabled());

const faults = [{ MemberNames: ['Contents'], ErrorMessage: 'Contents 太短' }];
const refused = (message: string, rest = {}) => ({ success: false, error: { message, ...rest } });

test.each<[string, Omit<Fault, 'path'>, string]>([
  ['a server error', { status: 500 }, '服务器繁忙，请稍后重试'],
  ['a refusal', { body: refused('账号已停用') }, '账号已停用'],
  ['a missing record', { status: 500, body: refused('数据不存在') }, '数据不存在'],
  [
    'an error in a field without a row',
    { status: 400, body: refused('!', { validationErrors: faults }) },
    'Contents 太短',
  ],
  ['an empty answer', { status: 200 }, NOT_KNOWN],
  ['broken JSON', { body: '{"success":' }, NOT_KNOWN],
  ['no answer', { cut: true }, NOT_KNOWN],
])('shows %s at each press, and can be pressed again', async (_name, fault, text) => {
  const form = createRef<CommonRow>();
  render(
    <>
      <CommonRow ref={form} array={[{ rowType: RowType.RowInput, label: '电话', name: 'phone' }]} />
      <SubmitButton buttonText="提交" form={form} input={() => 0} action={send} />
    </>,
  );
  await sandbox.command('fault', { path, times: 2, ...fault });
  for (const expected of [text, text, '提交成功']) {
    await press();
    await told(expected);
    await free();
  }
  expect(stored()).toHaveLength(1);
});

test('shows at each press that there is no network', async () => {
  render(<SubmitButton buttonText="提交" action={send} />);
  NetWorkStore.updateConnectStatus(false);
  for (const _press of [1, 2]) {
    await press();
    await told('网络未连接');
    await free();
  }
  NetWorkStore.updateConnectStatus(true);
  await press();
  await told('提交成功');
});

test('shows the error of a field in its row', async () => {
  const form = createRef<CommonRow>();
  const row = { rowType: RowType.RowInput, name: 'text', label: '意见', serverName: 'contents' };
  render(
    <>
      <CommonRow ref={form} array={[row]} />
      <SubmitButton buttonText="提交" form={form} input={() => 0} action={send} />
    </>,
  );
  await sandbox.command('fault', { path, status: 400, body: refused('!', { validationErrors: faults }) });
  await press();
  expect(await screen.findByRole('alert')).toHaveTextContent('意见 太短');
  expect(Toast.current).toBeUndefined();
});

test('the page with the form stands still until the answer', async () => {
  render(
    <HeldPage below={0}>
      <SubmitButton buttonText="提交" input={() => 0} action={send} />
    </HeldPage>,
  );
  const letThrough = holdAnswers(path);
  await press();
  expect(screen.getByTestId('held')).toBeOnTheScreen();
  letThrough();
  await told('提交成功');
  await waitFor(() => expect(screen.queryByTestId('held')).toBeNull());
});

test.each([
  ['closes the form', '磅单', 1],
  ['keeps the form open if the user has typed since', '磅单2', 0],
])('sends nothing again until a late answer comes, which %s', async (_name, typed, closed) => {
  const leadOn = jest.fn();
  let text = '磅单';
  render(<SubmitButton buttonText="提交" input={() => text} action={() => ({ ...send(), leadOn })} />);
  const letThrough = holdAnswers(path);
  jest.spyOn(ServiceHttpClient, 'handleTimeout').mockReturnValueOnce(100);
  await press();
  await told(NOT_KNOWN_YET);
  await free();
  await press();
  await told('上一次操作仍在处理中，请稍候');
  text = typed;
  letThrough();
  await told('提交成功');
  expect(stored()).toHaveLength(1);
  expect(leadOn).toHaveBeenCalledTimes(closed);
});

test('after a lost answer, the next press first looks up whether the change was made', async () => {
  const requestPromise = async () => {
    await store();
    throw noAnswer(NOT_KNOWN);
  };
  const lookUp = jest.fn(async () => stored()[0]);
  render(<SubmitButton buttonText="提交" action={() => ({ ...send(), requestPromise, lookUp })} />);
  await press();
  await free();
  expect(lookUp).not.toHaveBeenCalled();
  await press();
  await told('提交成功');
  expect(stored()).toHaveLength(1);
});

test('after a refusal, the next press looks nothing up', async () => {
  const lookUp = jest.fn();
  render(<SubmitButton buttonText="提交" action={() => ({ ...send(), lookUp })} />);
  await sandbox.command('fault', { path, body: refused('账号已停用') });
  for (const text of ['账号已停用', '提交成功']) {
    await press();
    await told(text);
    await free();
  }
  expect(lookUp).not.toHaveBeenCalled();
});

test('after a lost answer, asks before a change is sent twice, also in a newly opened form', async () => {
  const once = () => ({ name: '反馈磅单', newest: async () => stored()[0]?.entries[0].contetns });
  const open = () =>
    render(
      <AppFrame>
        <SubmitButton buttonText="提交" subject="feedback/new" once={once} action={send} />
      </AppFrame>,
    );
  const { unmount } = open();
  await sandbox.command('fault', { path, isDone: true, cut: true });
  await press();
  await told(NOT_KNOWN);
  unmount();

  open();
  for (const answer of ['取消', '确定']) {
    await press();
    const question = '上一次反馈磅单结果未知，平台最新记录为磅单，是否再反馈磅单？';
    expect(await screen.findByText(question)).toBeOnTheScreen();
    fireEvent.press(screen.getByText(answer));
    await free();
  }
  await told('提交成功');
  expect(stored()).toHaveLength(2);
  await press();
  await told('提交成功');
});

test('asks one question about a changed record and an attempt without an answer, also if it changes late', async () => {
  let weight = 32;
  const seen = () => ({ record: 32, read: async () => weight, follow: () => ({ content: '已改为33吨' }) });
  const once = () => ({ name: '反馈磅单', newest: async () => '33吨' });
  render(
    <AppFrame>
      <SubmitButton
        buttonText="提交"
        subject="feedback/1"
        input={() => 0}
        {...{ seen, once, action: send }}
      />
    </AppFrame>,
  );
  await sandbox.command('fault', { path, isDone: true, cut: true });
  await press();
  await told(NOT_KNOWN);
  await free();
  await act(press);
  expect(await screen.findByText(/平台最新记录为33吨，是否再反馈磅单？$/)).toBeOnTheScreen();
  weight = 33;
  fireEvent.press(screen.getByText('确定'));
  const cancel = async () => {
    expect(await screen.findByText('上一次反馈磅单结果未知。\n已改为33吨')).toBeOnTheScreen();
    fireEvent.press(screen.getByText('取消'));
    await free();
  };
  await cancel();
  await act(press);
  await cancel();
  expect(stored()).toHaveLength(1);
});
