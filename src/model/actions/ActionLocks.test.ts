import { ActionLocks } from './ActionLocks';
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
