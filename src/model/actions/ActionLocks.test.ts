import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import { ActionLocks } from './ActionLocks';
import { Doubt } from './Doubt';
import { PressedForm } from './PressedForm';

test.each([
  ['closes the form', '猪饲料', 1],
  ['keeps the form open if he has chosen something else there', '玉米', 0],
])('an answer while the user is on another scene %s', async (_does, chosen, closed) => {
  let goods = '猪饲料';
  let comeBack = () => {};
  const here = {
    isOpen: () => true,
    isOnTop: () => false,
    lead(on: () => void) {
      comeBack = on;
    },
  };
  const data = { requestPromise: async () => true, dealResponse() {}, leadOn: jest.fn() };
  const form = new PressedForm(() => goods, here);
  await ActionLocks.send('source', data, { onLateFailure() {}, here, form });
  goods = chosen;
  comeBack();
  expect(data.leadOn).toHaveBeenCalledTimes(closed);
});

test('a form asks about a withdrawal that was answered after it was opened, or that another browser tab has sent', async () => {
  const subject = 'withdrawal';
  const once = () => ({ name: '提现50元' });
  const asked = async () => {
    const ask = jest.fn(async () => true);
    await new Doubt(subject, once).mayBegin(ask);
    return ask.mock.calls.flat();
  };
  const here = { isOpen: () => false, isOnTop: () => false, lead() {} };
  const data = { requestPromise: async () => true, dealResponse() {} };
  await ActionLocks.send(subject, data, { onLateFailure() {}, here, note: new Doubt(subject, once) });
  expect(await asked()).toEqual([{ content: '上一次提现50元已处理，是否再提现50元？' }]);
  Doubt.open(subject);
  expect(await asked()).toEqual([]);

  await StorageUtil.saveObjectData(StorageKeys.unansweredKey, [[subject, '提现60元']]);
  expect(await asked()).toEqual([{ content: '上一次提现60元结果未知，可能仍在处理，是否再提现50元？' }]);
});
