import { playSandbox } from '../../../jest/playSandbox';
import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../../store/account/GetUserAppLimitStore';
import { LoginStore } from '../../store/account/LoginStore';
import { CarrierOrderStore } from '../../store/carrier/CarrierOrderStore';
import { carrierButtons } from './carrierButtons';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000002');
  await LoginStore.getPatternSet();
});

const showInfo = jest.fn();
const buttonsOf = (order: Partial<CarrierOrderRecord>, isDetail = false) =>
  carrierButtons({ id: '1', assignableQty: 1, ...order }, { showInfo, onDone() {}, isDetail });

/** The texts of the buttons. The main one is in brackets. */
const shown = (...order: Parameters<typeof buttonsOf>) =>
  buttonsOf(...order)
    .map(({ text, type }) => (type === 'main' ? `[${text}]` : text))
    .join(' ');

const offer = (driverScramble: boolean, assignDriver: boolean, limitPoints = ['CarrierOrderLimit.ToEnd']) =>
  Object.assign(LoginStore, {
    patternSet: { carrierOrderSet: { driverScramble, assignDriver } },
    roleLimit: { limitPoints },
  });

test('the buttons of an order depend on its state, the platform and the user’s role', () => {
  offer(true, true);
  expect(shown({ status: 'waitAccept' })).toBe('拒绝 [接受]');
  expect(shown({ status: 'accepted' })).toBe('完结 公开 [调度]');
  expect(shown({ status: 'running', publicMode: 'share' })).toBe('完结 取消公开 [调度]');
  expect(shown({ status: 'running', publicMode: 'close', assignableQty: 0 })).toBe('完结 公开');
  for (const status of ['scheduled', 'finish', 'refused', 'backout'] as const)
    expect(shown({ status })).toBe('');

  offer(true, false);
  expect(shown({ status: 'accepted' })).toBe('完结 [公开]');
  offer(false, false);
  expect(shown({ status: 'accepted' })).toBe('[完结]');
  offer(false, true, []);
  expect(shown({ status: 'accepted' })).toBe('[调度]');
});

test.each([0, 1, 2])(
  'button %i is shown before the platform’s settings are loaded, and a press waits for them',
  async at => {
    LoginStore.cleanUserInfo();
    sandbox.logIn('13800000002');
    Object.assign(GetUserAppLimitStore, {
      CarrierOrderLimitPublicOrder: true,
      CarrierOrderLimitAssignConsignments: true,
    });
    expect(shown({ status: 'accepted' })).toBe('完结 公开 [调度]');
    const { isAllowed } = buttonsOf({ status: 'accepted' })[at];
    await sandbox.command('fault', { path: 'GetPatternSet', cut: true });
    await sandbox.command('fault', { path: 'GetCurrentRoleLimit', cut: true });
    expect(await isAllowed?.()).toBe(false);
    expect(Toast.current?.text).toBe('获取配置中，请刷新重试!');
    expect(await isAllowed?.()).toBe(true);
  },
);

test('of the orders that are pressed before the settings are loaded, only the last one counts', async () => {
  LoginStore.cleanUserInfo();
  sandbox.logIn('13800000002');
  Object.assign(GetUserAppLimitStore, { CarrierOrderLimitAssignConsignments: true });
  LoginStore.getPatternSet();
  const press = async (id: string, text: string) =>
    buttonsOf({ id, status: 'accepted' })
      .find(button => button.text === text)
      ?.isAllowed?.();
  expect(await Promise.all([press('1', '完结'), press('2', '调度')])).toEqual([false, true]);

  LoginStore.cleanUserInfo();
  sandbox.logIn('13800000002');
  LoginStore.getPatternSet();
  expect(await Promise.all([press('1', '调度'), press('2', '完结')])).toEqual([false, true]);
  expect(CarrierOrderStore.currentOrder?.id).toBe('2');
});

type Right = keyof typeof GetUserAppLimitStore;

test.each<[Right, Partial<CarrierOrderRecord>, button: string, refusal: string]>([
  ['BillReviewLimitDisallowCarrierOrder', { status: 'waitAccept' }, '拒绝', '你没有拒绝承运订单权限'],
  ['BillReviewLimitAcceptCarrierOrder', { status: 'waitAccept' }, '接受', '你没有受理承运订单权限'],
  ['CarrierOrderLimitPublicOrder', { status: 'accepted' }, '公开', '你没有公开订单权限'],
  [
    'CarrierOrderLimitClosePublicOrder',
    { status: 'accepted', publicMode: 'share' },
    '取消公开',
    '你没有关闭订单权限',
  ],
])('without the right %s, the button of %o is refused', async (right, order, text, refusal) => {
  offer(true, true);
  const isAllowed = () =>
    buttonsOf(order)
      .find(button => button.text === text)
      ?.isAllowed?.();
  Object.assign(GetUserAppLimitStore, { [right]: undefined });
  expect(await isAllowed()).toBe(false);
  expect(showInfo).toHaveBeenLastCalledWith(refusal);
  Object.assign(GetUserAppLimitStore, { [right]: true });
  expect(await isAllowed()).toBe(true);
});
