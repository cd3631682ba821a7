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

const unknown = (late?: Promise<unknown>) => Object.assign([], { isUnknown: true, late });

// While 50 are withdrawn, the user types 20. So the bank's page for 50 does not open.
test.each([
  ['an answer', () => Promise.resolve(true), []],
  ['a late answer', () => Promise.reject(unknown(Promise.resolve(true))), []],
  [
    'a lost answer',
    () => Promise.reject(unknown()),
    [{ content: '上一次提现50元结果未知，可能仍在处理，是否再提现20元？' }],
  ],
])(
  'after %s, the next press asks only if the result is unknown',
  async (subject, requestPromise, question) => {
    let sum = '50';
    const yes = () => true;
    const here = { isOpen: yes, isOnTop: yes, hasStayed: yes, lead: (on: () => void) => on() };
    const form = new PressedForm(() => sum, here);
    const doubt = new Doubt(subject, () => ({ name: '提现50元' }));
    const leadOn = jest.fn();
    const data = { requestPromise, dealResponse() {}, leadOn, goesOn: () => true };
    const sent = ActionLocks.send(subject, data, { onLateFailure() {}, here, form, doubt });
    sum = '20';
    await sent.catch(() => {});
    await new Promise(setImmediate);
    expect(leadOn).not.toHaveBeenCalled();
    expect(await asked(subject, sum)).toEqual(question);
  },
);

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
