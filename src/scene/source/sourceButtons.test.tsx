import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { AssignMode, SourceOrderStatusEnum, SourceOrderTrend } from '../../enums/SharedEnums';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../../store/account/GetUserAppLimitStore';
import { sourceButtons } from './sourceButtons';

const showInfo = jest.fn();
afterEach(Toast.hide);
const source = (rest: Partial<SourceOrderRecord>): SourceOrderRecord => ({
  id: '1',
  isSameAgency: true,
  ...rest,
});
const textsOf = (record: SourceOrderRecord, place?: 'detail') =>
  sourceButtons(record, { showInfo, place })
    .map(({ text }) => text)
    .join(' ');

const draft = '删除 发布货源';

test.each<[AssignMode, SourceOrderStatusEnum, card: string, detail: string]>([
  ['assign', 'unpublished', draft, draft],
  ['assign', 'toCarrier', '再来一单 自选承运商', '自选承运商'],
  ['assign', 'finish', '再来一单', ''],
  ['bidding', 'unpublished', draft, draft],
  ['bidding', 'bidding', '再来一单 关闭竞价 竞价池', '关闭竞价 竞价池'],
  ['bidding', 'biddingClose', '再来一单 公开竞价 竞价池', '公开竞价 竞价池'],
  ['bidding', 'biddingEnd', '再来一单', '竞价池'],
  ['bidding', 'finish', '再来一单', '竞价池'],
  ['driver', 'toDriver', '再来一单 自选司机', '自选司机'],
  ['driver', 'finish', '再来一单', ''],
  ['scramble', 'scramble', '再来一单 关闭抢单', '关闭抢单'],
  ['scramble', 'scrambleClose', '再来一单 公开抢单', '公开抢单'],
  ['scramble', 'scrambleEnd', '再来一单', ''],
  ['scramble', 'finish', '再来一单', ''],
  ['delegate', 'waitAccept', '再来一单', ''],
])('the buttons of a source with the mode %s and the state %s', (assignMode, runStatus, card, detail) => {
  const record = source({ assignMode, runStatus });
  expect(textsOf(record)).toBe(card);
  expect(textsOf(record, 'detail')).toBe(detail);
});

test('the card has buttons for what the platform allows, but only few for a source of a former operator', () => {
  const record = source({
    assignMode: 'scramble',
    runStatus: 'scramble',
    isAllowFinish: true,
    isAllowBackout: true,
  });
  expect(textsOf(record)).toBe('完结 撤回 再来一单 关闭抢单');
  expect(textsOf({ ...record, isSameAgency: false })).toBe('撤回 再来一单');

  const [withdraw, again] = sourceButtons({ ...record, isSameAgency: false }, { showInfo });
  expect([withdraw.type, again.type]).toEqual(['disabled', 'auxiliary']);
  expect(withdraw.isAllowed?.()).toBe(false);
  expect(Toast.current?.text).toBe('企业已切换运营机构无法继续操作');
});

type Right = keyof typeof GetUserAppLimitStore;

test.each<[Right, AssignMode, SourceOrderStatusEnum, SourceOrderTrend, button: string, refusal: string]>([
  ['SourceOrderLimitAssign', 'assign', 'toCarrier', 'carrierOrder', '自选承运商', '你没有权限指派承运方'],
  ['SourceOrderLimitAssign', 'assign', 'unpublished', 'carrierOrder', '发布货源', '你没有权限指派承运方'],
  ['SourceOrderLimitBiddingClose', 'bidding', 'bidding', 'carrierOrder', '关闭竞价', '你没有关闭竞价权限'],
  ['SourceOrderLimitBidding', 'bidding', 'biddingClose', 'carrierOrder', '公开竞价', '你没有公开竞价权限'],
  ['SourceOrderLimitDispatch', 'driver', 'toDriver', 'consignment', '自选司机', '你没有货源直发权限'],
  ['SourceOrderLimitScrabmleClose', 'scramble', 'scramble', 'consignment', '关闭抢单', '你没有关闭抢单权限'],
  ['SourceOrderLimitScrabmle', 'scramble', 'scrambleClose', 'consignment', '公开抢单', '你没有公开抢单权限'],
])(
  'without the right %s, the button for the mode %s and the state %s shows why it is refused',
  (right, assignMode, runStatus, sourceOrderTrend, text, refusal) => {
    const record = source({ assignMode, runStatus, sourceOrderTrend });
    for (const place of ['card', 'detail'] as const) {
      const isAllowed = () =>
        sourceButtons(record, { showInfo, place })
          .find(button => button.text === text)
          ?.isAllowed?.();
      Object.assign(GetUserAppLimitStore, { [right]: false });
      expect(isAllowed()).toBe(false);
      expect(showInfo).toHaveBeenLastCalledWith(refusal);
      Object.assign(GetUserAppLimitStore, { [right]: true });
      expect(isAllowed()).toBe(true);
    }
  },
);
