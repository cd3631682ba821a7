import { runInAction } from 'mobx';
import type { ConsignmentException, DriverException } from '../../../api/bill/AbnormalServiceProxy';
import type { OfferedButton } from '../../../components/buttons/PressButton';
import type { CarrierOrderStatus } from '../../../enums/SharedEnums';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { driverButtons, orderButtons, waybillButtons } from './exceptionButtons';

const granted = {
  UpdateExceptionToRebilling: true,
  UpdateExceptionToNoGoods: true,
  UpdateExceptionToIgnore: true,
  UpdateExceptionToShipperConfirm: true,
  UpdateStatusToBackout: true,
  UpdateConsignmentToCarrierBackout: true,
};
const none = Object.fromEntries(Object.keys(granted).map(right => [right, false]));
const grant = (rights: object) => runInAction(() => Object.assign(GetUserAppLimitStore, granted, rights));

const place = { done: () => {} };
/** The texts of the buttons. The main ones have a "*". */
const textsOf = (buttons: OfferedButton[]) =>
  buttons.map(({ text, type }) => (type === 'main' ? `${text}*` : text)).join(' ');

type Trouble = Partial<DriverException>;
const undisposed: Trouble = { replyerStatus: 'undisposed', shipperConfirmStatus: 'none' };
const direct: Trouble = { replyerStatus: 'undisposed', shipperConfirmStatus: 'confirmable' };
const noGoods: Trouble = { replyerStatus: 'noGoods', shipperConfirmStatus: 'confirmable' };

test.each<[string, Trouble, rights: object, card: string, detail?: string]>([
  ['reported', undisposed, {}, '重开单 批复无货 忽略异常*'],
  ['reported', undisposed, { UpdateExceptionToIgnore: false }, '重开单 批复无货*'],
  [
    'reported',
    undisposed,
    { ...none, UpdateExceptionToRebilling: true, UpdateExceptionToIgnore: true },
    '重开单 忽略异常*',
  ],
  ['reported', undisposed, { ...none, UpdateExceptionToRebilling: true }, '重开单*'],
  [
    'reported by the own driver',
    direct,
    {},
    '重开单 批复无货 忽略异常* 确认异常*',
    '确认异常* 重开单 批复无货 忽略异常*',
  ],
  ['answered with "no goods"', noGoods, {}, '确认异常*'],
  ['answered with "no goods"', noGoods, { UpdateExceptionToShipperConfirm: false }, ''],
  ['signed for', { ...direct, consignmentStatus: 'acceptance' }, {}, ''],
  ['ignored', { replyerStatus: 'closed', shipperConfirmStatus: 'none' }, {}, ''],
])(
  'the buttons for a problem that was %s: %j with the rights %j',
  (_, trouble, rights, card, detail = card) => {
    grant(rights);
    const reported = { consignmentStatus: 'loadable', ...trouble } as DriverException;
    expect(textsOf(driverButtons(reported, { ...place, isCard: true }))).toBe(card);
    expect(textsOf(driverButtons(reported, place))).toBe(detail);
  },
);

test.each<[status: CarrierOrderStatus | undefined, rights: object, shown: string]>([
  ['accepted', {}, '撤销*'],
  ['accepted', none, ''],
  ['backout', {}, ''],
  [undefined, {}, ''],
])('a carrier order in the state %s with the rights %j has the buttons "%s"', (status, rights, shown) => {
  grant(rights);
  expect(textsOf(orderButtons('order', { status }, place))).toBe(shown);
});

test.each<[revocable: unknown, signable: boolean, rights: object, shown: string]>([
  [true, true, {}, '撤销 一键签收*'],
  [true, false, {}, '撤销*'],
  [true, true, none, '一键签收*'],
  ['true', true, {}, '一键签收*'],
  [false, false, {}, ''],
])(
  'a waybill, revocable: %j, signable: %j, with the rights %j has the buttons "%s"',
  (revocable, signable, rights, shown) => {
    grant(rights);
    expect(textsOf(waybillButtons({ revocable, signable } as ConsignmentException, place))).toBe(shown);
  },
);
