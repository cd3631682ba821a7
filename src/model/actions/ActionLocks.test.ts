import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import { ActionLocks } from './ActionLocks';
import { Doubt } from './Doubt';
import { PressedForm } from './PressedForm';

const asked = async (subject: string, sum: string) => {
  const ask = jest.fn(async () => true);
  await new Doubt(subject, () => ({ name: `提现${sum}元` })).mayBegin(ask);
  return ask.mock.calls.flat();
};

test.each([
  ['closes the form', '50', 1, []],
  [
    'leaves the form open if the user has changed it, and the next press asks',
    '20',
    0,
    [{ content: '上一次提现50元结果未知，可能仍在处理，是否再提现20元？' }],
  ],
])('a late answer %s', async (_does, typed, closed, question) => {
  let sum = '50';
  let answer = (_isDone: boolean) => {};
  const late = new Promise<boolean>(resolve => {
    answer = resolve;
  });
  const here = { isOpen: () => true, isOnTop: () => true, lead: (on: () => void) => on() };
  const requestPromise = () => Promise.reject(Object.assign([], { isUnknown: true, late }));
  const data = { requestPromise, dealResponse() {}, leadOn: jest.fn() };
  const form = new PressedForm(() => sum, here);
  const note = new Doubt('withdrawal', () => ({ name: '提现50元' }));
  await ActionLocks.send('withdrawal', data, { onLateFailure() {}, here, form, note }).catch(() => {});
  sum = typed;
  answer(true);
  await new Promise(setImmediate);
  expect(data.leadOn).toHaveBeenCalledTimes(closed);
  expect(await asked('withdrawal', typed)).toEqual(question);
});

test('if the user has left the form before an answer in time, the next press asks nothing', async () => {
  let sum = '50';
  const isOpen = () => !!sum;
  const here = { isOpen, isOnTop: isOpen, lead() {} };
  const form = new PressedForm(() => sum, here);
  const note = new Doubt('left', () => ({ name: '提现50元' }));
  const requestPromise = async () => {
    sum = '';
  };
  const data = { requestPromise, dealResponse() {} };
  await ActionLocks.send('left', data, { onLateFailure() {}, here, form, note });
  expect(await asked('left', '20')).toEqual([]);
});

test('a form asks about a withdrawal without an answer that another browser tab has sent', async () => {
  await StorageUtil.saveObjectData(StorageKeys.unansweredKey, [['other', '提现60元']]);
  expect(await asked('other', '50')).toEqual([
    { content: '上一次提现60元结果未知，可能仍在处理，是否再提现50元？' },
  ]);
});

test('a user who was asked about a withdrawal without an answer may go on with another one', async () => {
  await StorageUtil.saveObjectData(StorageKeys.unansweredKey, [['third', '提现60元']]);
  const questions = [];
  for (const sum of ['50', '50', '60']) questions.push((await asked('third', sum)).length);
  expect(questions).toEqual([1, 0, 1]);
});
