import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { RowSubject } from 'qmt-app-basic-module/src/RowSubject';
import { Toast } from '../../platform/Toast';
import { CommonRow } from '../forms/CommonRow/CommonRow';
import { AppFrame } from '../frame/AppFrame';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';

afterEach(Toast.hide);

type Step = '提交' | '确定' | '取消' | 'answer' | 'refuse' | 'leave' | 'ask no more' | 'correct';

/** The weight in the record. The step "correct" changes it, as another user would. */
let weight = 32.36;
beforeEach(() => {
  weight = 32.36;
});
const seen = () => ({
  record: weight,
  read: async () => weight,
  follow: (now: number) => ({ content: `已改为${now}吨` }),
});

/** A form that takes over the changes of the record. */
const form = { weight };
const takeOver = (now: number) => {
  form.weight = now;
  return { content: '' };
};

type Waiting = Extract<SubmitButtonProps, { input: () => unknown; once?: undefined }>;

/** Draws a button whose action writes a log. The steps press it and answer its request. */
function setUp(props: Partial<Waiting>, row = '') {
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
      <RowSubject value={row}>
        <SubmitButton buttonText="提交" action={action} dealCatch={dealCatch} input={() => 0} {...own} />
      </RowSubject>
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

const broken = () => {
  throw 'broken';
};

const ask = { confirmModalConfig: { content: '是否进行回单确认？' } };

// Each case: the button's props, the steps, the log, and whether the button can be pressed at the end.
test.each<[string, Partial<Waiting>, Step[], string[], boolean]>([
  [
    'sends one request and handles its answer',
    {},
    ['提交', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  ['is locked while the request runs', {}, ['提交', '提交', '提交'], ['action', 'request'], false],
  [
    'can be pressed again after the answer',
    {},
    ['提交', 'answer', '提交'],
    ['action', 'request', 'handled ok', 'action', 'request'],
    false,
  ],
  ['sends nothing if the action refuses its input', { action: () => {} }, ['提交'], [], true],
  ['shows a failed request', {}, ['提交', 'refuse'], ['action', 'request', 'caught no'], true],
  ['can be pressed again after an error', { action: broken }, ['提交'], ['caught broken'], true],
  ['does not ask if isAllowed is false', { ...ask, isAllowed: () => false }, ['提交'], [], true],
  ['sends nothing if isCanRequest is false', { isCanRequest: () => false }, ['提交'], [], true],
  [
    'is locked while isCanRequest runs',
    { isCanRequest: () => new Promise(() => {}) },
    ['提交', '提交'],
    [],
    false,
  ],
  ['sends nothing before the user confirms', ask, ['提交'], [], false],
  [
    'sends after the user confirms',
    ask,
    ['提交', '确定', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  ['sends nothing after the user cancels', ask, ['提交', '取消'], [], true],
  ['keeps an open question when its prop is removed', ask, ['提交', 'ask no more', '取消'], [], true],
  [
    'does not ask if the record has not changed',
    { seen },
    ['提交', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  [
    'asks again if another user changes the record during the question',
    { ...ask, seen },
    ['提交', 'correct', '确定'],
    [],
    false,
  ],
  [
    'asks until the record no longer changes',
    { ...ask, seen },
    ['提交', 'correct', '确定', 'correct', '确定', '确定', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  [
    'sends without a question if the change of the record needs no words',
    { ...ask, input: () => form.weight, seen: () => ({ ...seen(), follow: takeOver }) },
    ['提交', 'correct', '确定', 'answer'],
    ['action', 'request', 'handled ok'],
    true,
  ],
  [
    'sends nothing if the user refuses the changed record',
    { ...ask, seen },
    ['提交', 'correct', '确定', '取消'],
    [],
    true,
  ],
  [
    'handles the answer after the user has left the screen',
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

// "A" and "A below" act on the same record. Each case: the steps, the sent requests, and the locked buttons.
test.each<[string, string[], string[], string[]]>([
  ['sends for two records at once', ['A', 'B'], ['a', 'b'], ['A', 'A below', 'B']],
  ['locks all buttons of one record', ['A', 'A below'], ['a'], ['A', 'A below']],
  ['locks each record until its own answer', ['A', 'B', 'answer a'], ['a', 'b'], ['B']],
  ['stays locked when it is removed and drawn again', ['A', 'leave', 'return', 'A'], ['a'], ['A', 'A below']],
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

test('the second question shows the changed weight', async () => {
  const { walk } = setUp({ ...ask, seen });
  for (const step of ['提交', 'correct', '确定'] as const) await walk(step);
  expect(screen.getByText('已改为33.36吨')).toBeOnTheScreen();
});

test('in a list, the other rows are covered from the confirmed question until the action has ended', async () => {
  const { walk } = setUp(ask, 'list/a1');
  for (const step of ['提交', '确定'] as const) await walk(step);
  expect(screen.queryByText('是否进行回单确认？')).toBeNull();
  const cover = () => screen.queryByTestId('backdrop', { includeHiddenElements: true });
  fireEvent.press(cover()!);
  expect(cover()).not.toBeNull();
  await walk('answer');
  expect(cover()).toBeNull();
});

test('tells the user when an open question disappears together with its button', async () => {
  const { walk } = setUp(ask);
  for (const step of ['提交', 'leave'] as const) await walk(step);
  expect(Toast.current?.text).toBe('页面已更新，请核对后再操作');
});

test('refreshes visible lists and pages after a refusal', async () => {
  const known = DataChanges.fromOthers;
  const { walk } = setUp({});
  for (const step of ['提交', 'refuse'] as const) await walk(step);
  await waitFor(() => expect(DataChanges.fromOthers).toBeGreaterThan(known));
});

test('sends nothing if the form has changed since the press', async () => {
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
  ['and sends them', '', { party: '寒亭粮库' }, ['寒亭粮库 2']],
  ['and sends nothing if the user types meanwhile', '20', { party: '寒亭粮库' }, []],
  ['and sends nothing if what he has seen changes', '', { text: '20' }, []],
])('waits for the default values of the form, %s', async (_name, typed, defaultValues, sent) => {
  const form = observable({ text: '', party: '' });
  let fill = () => {};
  const defaults = () =>
    new Promise<void>(resolve => {
      fill = () => resolve(runInAction(() => void Object.assign(form, defaultValues)));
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
  await waitFor(() => expect(screen.getByText('提交')).toBeDisabled());
  expect(request).not.toHaveBeenCalled();
  if (typed) fireEvent.changeText(screen.getByLabelText('数量'), typed);
  await act(async () => fill());
  await waitFor(() => expect(screen.getByText('提交')).toBeEnabled());
  expect(request.mock.calls.flat()).toEqual(sent);
  if (!sent.length) expect(Toast.current?.text).toBe('内容已有变动，请核对后再提交');
});

test('a late success leaves a changed form open, and tells the user', async () => {
  const form = observable({ weight: '2' });
  let answer = (_isSaved: boolean) => {};
  const late = new Promise<boolean>(resolve => {
    answer = resolve;
  });
  const leadOn = jest.fn();
  const requestPromise = () => Promise.reject(Object.assign([], { isUnknown: true, late }));
  render(
    <AppFrame>
      <SubmitButton
        buttonText="提交"
        input={() => form.weight}
        action={() => ({ requestPromise, dealResponse: () => {}, leadOn })}
      />
    </AppFrame>,
  );
  fireEvent.press(screen.getByText('提交'));
  await waitFor(() => expect(screen.getByText('提交')).toBeEnabled());
  runInAction(() => {
    form.weight = '20';
  });
  await act(async () => answer(true));
  expect([leadOn.mock.calls, Toast.current?.text]).toEqual([[], '上一次提交已成功']);
});
