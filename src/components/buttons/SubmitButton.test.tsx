import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { Toast } from '../../platform/Toast';
import { CommonRow } from '../forms/CommonRow/CommonRow';
import { AppFrame } from '../frame/AppFrame';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';

afterEach(Toast.hide);

type Step = '提交' | '确定' | '取消' | 'answer' | 'refuse' | 'leave' | 'ask no more' | 'correct';

/** What the user answers; another person corrects it. */
let weight = 32.36;
beforeEach(() => {
  weight = 32.36;
});
const seen = () => ({
  record: weight,
  read: async () => weight,
  differs: (now: number) => ({ content: `已改为${now}吨` }),
});

type Waiting = Extract<SubmitButtonProps, { input: () => unknown; once?: undefined }>;

/** A store's action as the screens have it, with every outcome in the test's hands. */
function setUp(props: Partial<Waiting>) {
  const log: string[] = [];
  let settle: { resolve: (answer: string) => void; reject: (reason: unknown) => void };
  const action = () => {
    log.push('action');
    Toast.loading('提交中...');
    return {
      requestPromise: () => {
        log.push('request');
        return new Promise<string>((resolve, reject) => {
          settle = { resolve, reject };
        });
      },
      dealResponse: (answer: unknown) => void log.push(`handled ${answer}`),
    };
  };
  const dealCatch = (reason: unknown) => void log.push(`caught ${reason}`);
  const screenWith = (own: Partial<Waiting>) => (
    <AppFrame>
      <SubmitButton buttonText="提交" action={action} dealCatch={dealCatch} input={() => 0} {...own} />
    </AppFrame>
  );
  const { rerender } = render(screenWith(props));
  const steps: Record<Step, () => void> = {
    提交: () => fireEvent.press(screen.getByText('提交')),
    确定: () => fireEvent.press(screen.getByText('确定')),
    取消: () => fireEvent.press(screen.getByText('取消')),
    answer: () => settle.resolve('ok'),
    refuse: () => settle.reject('no'),
    leave: () => rerender(<AppFrame>{null}</AppFrame>),
    'ask no more': () => rerender(screenWith({})),
    correct: () => {
      weight += 1;
    },
  };
  const walk = (step: Step) =>
    act(async () => {
      steps[step]();
    });
  return { log, walk };
}

const ask = { confirmModalConfig: { content: '是否进行回单确认？' } };
const broken = () => {
  throw 'broken';
};

// Each case: what the button is given, what the user and the server do, what came of it, and whether it is free.
test.each<[string, Partial<Waiting>, Step[], string[], boolean]>([
  ['sends and handles once', {}, ['提交', 'answer'], ['action', 'request', 'handled ok'], true],
  ['is locked while the request runs', {}, ['提交', '提交', '提交'], ['action', 'request'], false],
  [
    'is free again after the answer',
    {},
    ['提交', 'answer', '提交'],
    ['action', 'request', 'handled ok', 'action', 'request'],
    false,
  ],
  ['a refused input sends nothing', { action: () => {} }, ['提交'], [], true],
  ['a failed request is told', {}, ['提交', 'refuse'], ['action', 'request', 'caught no'], true],
  ['a thrown error frees it', { action: broken }, ['提交'], ['caught broken'], true],
  ['what is not allowed is not asked', { ...ask, isAllowed: () => false }, ['提交'], [], true],
  ['a failed pre-check sends nothing', { isCanRequest: () => false }, ['提交'], [], true],
  [
    'a pre-check that takes its time locks it',
    { isCanRequest: () => new Promise(() => {}) },
    ['提交', '提交'],
    [],
    false,
  ],
  ['asks first', ask, ['提交'], [], false],
  ['confirmed', ask, ['提交', '确定', 'answer'], ['action', 'request', 'handled ok'], true],
  ['cancelled', ask, ['提交', '取消'], [], true],
  ['a question outlives its reason', ask, ['提交', 'ask no more', '取消'], [], true],
  [
    'what has not changed is not asked about',
    { seen },
    ['提交', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  [
    'what others change under the question is asked about',
    { ...ask, seen },
    ['提交', 'correct', '确定'],
    [],
    false,
  ],
  [
    'and again, until the answer holds',
    { ...ask, seen },
    ['提交', 'correct', '确定', 'correct', '确定', '确定', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  [
    'who does not want it changed sends nothing',
    { ...ask, seen },
    ['提交', 'correct', '确定', '取消'],
    [],
    true,
  ],
  [
    'left while it runs, the answer is still handled',
    {},
    ['提交', 'leave', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
])('%s', async (_name, props, steps, outcome, isFree) => {
  const { log, walk } = setUp(props);
  for (const step of steps) await walk(step);
  expect(log).toEqual(outcome);
  const caption = screen.queryByText('提交', { includeHiddenElements: true });
  if (caption && isFree) expect(caption).toBeEnabled();
  if (caption && !isFree) expect(caption).toBeDisabled();
  if (steps.includes('refuse')) expect(Toast.current?.text).toBe('呀，出了一点小状况!');
});

// Each case: what is pressed, answered or scrolled, the requests that were sent, and the buttons that are locked then.
test.each<[string, string[], string[], string[]]>([
  ['two records at once are both sent', ['A', 'B'], ['a', 'b'], ['A', 'A below', 'B']],
  ['one record is sent once, wherever it is pressed', ['A', 'A below'], ['a'], ['A', 'A below']],
  ['each is locked until its own answer', ['A', 'B', 'answer a'], ['a', 'b'], ['B']],
  ['and stays so out of sight', ['A', 'leave', 'return', 'A'], ['a'], ['A', 'A below']],
])('%s', async (_name, steps, requests, locked) => {
  const answers = new Map<string, (answer: unknown) => void>();
  const send = (subject: string) => ({
    requestPromise: () => new Promise(resolve => answers.set(subject, resolve)),
    dealResponse: () => {},
  });
  const buttons = { A: 'a', 'A below': 'a', B: 'b' };
  const rows = Object.entries(buttons).map(([name, subject]) => (
    <SubmitButton key={name} buttonText={name} subject={subject} action={() => send(subject)} />
  ));
  const { rerender } = render(<AppFrame>{rows}</AppFrame>);
  const walk = (step: string) =>
    act(async () => {
      if (step === 'leave') rerender(<AppFrame>{null}</AppFrame>);
      else if (step === 'return') rerender(<AppFrame>{rows}</AppFrame>);
      else if (step.startsWith('answer')) answers.get(step.slice(-1))?.('ok');
      else fireEvent.press(screen.getByText(step));
    });
  for (const step of steps) await walk(step);
  expect([...answers.keys()]).toEqual(requests);
  for (const name of Object.keys(buttons))
    if (locked.includes(name)) expect(screen.getByText(name)).toBeDisabled();
    else expect(screen.getByText(name)).toBeEnabled();
  for (const subject of answers.keys()) await walk(`answer ${subject}`);
});

test('the second question names the new figure', async () => {
  const { walk } = setUp({ ...ask, seen });
  for (const step of ['提交', 'correct', '确定'] as const) await walk(step);
  expect(screen.getByText('已改为33.36吨')).toBeOnTheScreen();
});

test('a question that others have settled meanwhile does not go without a word', async () => {
  const { walk } = setUp(ask);
  for (const step of ['提交', 'leave'] as const) await walk(step);
  expect(Toast.current?.text).toBe('页面已更新，请核对后再操作');
});

test('after a refusal the lists and pages in sight are read again', async () => {
  const known = DataChanges.fromOthers;
  const { walk } = setUp({});
  for (const step of ['提交', 'refuse'] as const) await walk(step);
  await waitFor(() => expect(DataChanges.fromOthers).toBeGreaterThan(known));
});

test('a press counts only as long as the form stands as it was pressed', async () => {
  let mayStart = (_may: boolean) => {};
  const request = jest.fn(() => new Promise(() => {}));
  let price = '84.5';
  const press = async () => {
    fireEvent.press(screen.getByText('提交'));
    await waitFor(() => expect(mayStart).not.toBe(idle));
  };
  const idle = mayStart;
  const isCanRequest = () =>
    new Promise<boolean>(resolve => {
      mayStart = resolve;
    });
  const button: SubmitButtonProps = {
    input: () => price,
    isCanRequest,
    action: () => ({ requestPromise: request, dealResponse: () => {} }),
  };
  render(<SubmitButton {...button} buttonText="提交" />);
  await press();
  price = '8';
  await act(async () => mayStart(true));
  expect([request.mock.calls.length, Toast.current?.text]).toEqual([0, '内容已有变动，请核对后再提交']);
  await press();
  await act(async () => mayStart(true));
  expect(request).toHaveBeenCalled();
});

test.each([
  ['what comes by itself goes out with it', false, ['寒亭粮库 2']],
  ['what is typed meanwhile stops it', true, []],
])('a press waits for the defaults of its form: %s', async (_name, isTyping, sent) => {
  const form = observable({ text: '', party: '' });
  let fill = () => {};
  const defaults = () =>
    new Promise<void>(resolve => {
      fill = () => resolve(runInAction(() => void Object.assign(form, { party: '寒亭粮库' })));
    });
  const request = jest.fn(async (_text: string) => {});
  render(
    <AppFrame>
      <CommonRow values={form} array={[{ rowType: 'input', name: 'text', label: '数量' }]} />
      <SubmitButton
        buttonText="提交"
        input={() => form}
        defaults={defaults}
        action={() => ({
          requestPromise: () => request(`${form.party} ${form.text}`),
          dealResponse: () => {},
        })}
      />
    </AppFrame>,
  );
  fireEvent.changeText(screen.getByLabelText('数量'), '2');
  fireEvent.press(screen.getByText('提交'));
  await waitFor(() => expect(Toast.current?.text).toBe('请稍后···'));
  expect(request).not.toHaveBeenCalled();
  if (isTyping) fireEvent.changeText(screen.getByLabelText('数量'), '20');
  fill();
  await waitFor(() => expect(screen.getByText('提交')).toBeEnabled());
  expect(request.mock.calls.flat()).toEqual(sent);
  if (isTyping) expect(Toast.current?.text).toBe('内容已有变动，请核对后再提交');
});
