import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import type { ReactElement } from 'react';
import { playSandbox } from '../../../jest/playSandbox';
import { loadForm } from '../../../sandbox/world/stories/loads';
import { trucksAt } from '../../../sandbox/world/stories/playLoad';
import { ButtonBar } from '../../components/buttons/ButtonBar';
import { AppFrame } from '../../components/frame/AppFrame';
import { DispatchedWaybillCard } from '../../components/order/DispatchedWaybillCard';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { CommonRequest } from '../../model/settings/CommonRequest';
import { Toast } from '../../platform/Toast';
import { GetUserAppLimitStore } from '../../store/account/GetUserAppLimitStore';
import { BidPool } from '../../store/source/BidPool';
import { carrierButtons } from '../carrier/carrierButtons';
import { CarrierOrderCard } from '../carrier/orders/CarrierOrderCard';
import { DriverScrambleCard } from '../carrier/pool/DriverScrambleCard';
import { SettlementItem } from '../pay/settlement/SettlementItem';
import { BidCard } from './bidding/BidCard';
import { Bidding } from './bidding/Bidding';
import { BidRow } from './bidding/BidRow';
import { OrderQRCode } from './code/OrderQRCode';
import { SourceCard } from './list/SourceCard';
import { PublicSource } from './publish/PublicSource';
import { sourceButtons } from './sourceButtons';

jest.mock('../../platform/savePicture', () => ({}));
const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000003');
  await Promise.all([CommonRequest.getEnums(), GetUserAppLimitStore.learn()]);
});
afterEach(Toast.hide);

/** All texts on the screen, joined. */
function textOf(drawn: unknown): string {
  const gather = (node: unknown): string =>
    typeof node === 'object'
      ? [(node as { children?: unknown[] })?.children ?? []].flat().map(gather).join('')
      : String(node);
  return [drawn].flat().map(gather).join('').replace(/\s/g, '');
}

function textsOn(card: ReactElement) {
  const { toJSON, unmount } = render(card);
  const text = textOf(toJSON());
  unmount();
  return text;
}

interface Typed {
  quantity: string;
  price: string;
  /** The load has another unit, but is offered by the car. */
  isByCar: boolean;
}

/** Fills in the open form. Answers the unit of the price on the screen. */
async function fillIn({ quantity, price, isByCar }: Typed) {
  const field = () => screen.getByPlaceholderText(/^请输入(货物)?数量$/);
  const asked = () =>
    textOf(screen.toJSON())
      .match(/元\/[吨方车袋]/g)
      ?.at(-1);
  await waitFor(() => expect([field(), asked()]).not.toContain(undefined));
  if (isByCar) {
    fireEvent.changeText(field(), '64');
    fireEvent.press(await screen.findByLabelText(/^[吨方]$/));
    act(() => {
      WheelPicker.turn(0, WheelPicker.columns[0].indexOf('车'));
      WheelPicker.confirm();
    });
    expect(field().props.value).toBe('');
  }
  fireEvent.changeText(field(), quantity);
  fireEvent.changeText(screen.getByPlaceholderText(/^(请输入(运输)?单价|选填)$/), price);
  return asked();
}

const press = async (text: string) => {
  await waitFor(() => expect(screen.getAllByText(text).at(-1)).toBeEnabled());
  await act(async () => void fireEvent.press(screen.getAllByText(text).at(-1)!));
};

const draw = (scene: ReactElement) => render(<AppFrame>{scene}</AppFrame>);
const days = 'Condition.TimeStart=2020-01-01&Condition.TimeEnd=2099-01-01';

/** The newest truck delivers 32 tons. Answers its waybill and the driver's money. */
async function carry(dispatcher: ReturnType<typeof sandbox.as>) {
  const { id: waybill } = await sandbox.command('driver', { do: 'accept' });
  for (let node = 0; node < 4; node++) await sandbox.command('driver', { do: 'next', waybill, tons: 32 });
  const confirmed = { consignmentId: waybill, transportList: [] };
  await sandbox.as(3)('Bill/Receipt/UpdateStatusToShipperConfirm', confirmed);
  const { items } = await dispatcher('Bill/SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=pay');
  return {
    truck: await dispatcher(`Bill/Consignment/GetDetail?id=${waybill}`),
    due: items.find(({ consignmentId }: { consignmentId: string }) => consignmentId === waybill),
  };
}

/** The ways to offer a load to drivers. Each one answers the unit of the price in its form, and the sent values. */
const ways = {
  async 发布抢单(id: string, typed: Typed) {
    draw(<PublicSource orderId={id} />);
    const asked = await fillIn(typed);
    await press('确认');
    await press('确定');
    return { asked, id, endpoint: 'CreateScramble' };
  },
  async 再次公开(id: string, typed: Typed) {
    const owner = sandbox.as(3);
    const { unitType } = await owner(`Bill/SourceOrder/GetDetail?id=${id}`);
    const first = {
      sourceOrderId: id,
      planQty: 9,
      price: 70,
      priceUnit: unitType,
      publishUnitType: unitType,
    };
    await owner('Bill/Scramble/CreateScramble', first);
    await owner('Bill/Scramble/CloseShipperScramble', { billId: id, billType: 'sourceOrder' });
    const source = await owner(`Bill/SourceOrder/GetDetail?id=${id}`);
    draw(<ButtonBar buttons={sourceButtons(source, { showInfo() {} })} />);
    await press('公开抢单');
    const asked = await fillIn(typed);
    await press('确定');
    return { asked, id, endpoint: 'ReOpenSourceOrderScramble' };
  },
  async 承运商公开(sourceOrderId: string, typed: Typed) {
    const share = { carrierId: 'enterprise-2', planQty: '64', price: '90' };
    await sandbox.as(3)('Bill/SourceOrder/AssignCarrier', { sourceOrderId, carrierInfoList: [share] });
    const carrier = sandbox.as(2);
    const [{ id }] = (await carrier(`Bill/CarrierOrder/GetListForApp?${days}`)).items;
    await carrier('Bill/BillReview/AcceptCarrierOrder', { billId: id });
    const order = await carrier(`Bill/CarrierOrder/GetDetail?id=${id}`);
    draw(<ButtonBar buttons={carrierButtons(order, { showInfo() {}, onDone() {} })} />);
    await press('公开');
    const asked = await fillIn(typed);
    await press('确定');
    return { asked, id, endpoint: 'CarrierOrderToScramble' };
  },
};

test.each<[way: keyof typeof ways, goods: string, typed: string, asks: string, sent: object, paid: number]>([
  ['发布抢单', '玉米', '60吨 80', '元/吨', { priceUnit: 'ton', publishUnitType: 'ton' }, 2560],
  ['发布抢单', '玉米', '2车 80', '元/吨', { priceUnit: 'ton', publishUnitType: 'cube' }, 2560],
  ['发布抢单', '胶合板材', '60方 50', '元/方', { priceUnit: 'square', publishUnitType: 'square' }, 1600],
  ['发布抢单', '胶合板材', '2车 50', '元/方', { priceUnit: 'square', publishUnitType: 'cube' }, 2461.54],
  ['发布抢单', '集装箱', '2车 2600', '元/车', { priceUnit: 'cube', publishUnitType: 'cube' }, 2600],
  ['发布抢单', '猪饲料', '900袋 4', '元/袋', { priceUnit: 'other', publishUnitType: 'other' }, 2560],
  ['再次公开', '玉米', '60吨 80', '元/吨', { publishUnitType: 'ton' }, 2560],
  ['再次公开', '玉米', '2车 80', '元/吨', { publishUnitType: 'cube' }, 2560],
  ['再次公开', '胶合板材', '60方 50', '元/方', { publishUnitType: 'square' }, 1600],
  ['再次公开', '胶合板材', '2车 50', '元/方', { publishUnitType: 'cube' }, 2461.54],
  ['再次公开', '集装箱', '2车 2600', '元/车', { publishUnitType: 'cube' }, 2600],
  ['再次公开', '猪饲料', '900袋 4', '元/袋', { publishUnitType: 'other' }, 2560],
  ['承运商公开', '玉米', '60吨 80', '元/吨', { publishUnitType: 'ton' }, 2560],
  ['承运商公开', '玉米', '2车 2600', '元/车', { publishUnitType: 'cube' }, 2600],
  ['承运商公开', '胶合板材', '60方 50', '元/方', { publishUnitType: 'square' }, 1600],
  ['承运商公开', '胶合板材', '2车 2600', '元/车', { publishUnitType: 'cube' }, 2600],
  ['承运商公开', '集装箱', '2车 2600', '元/车', { publishUnitType: 'cube' }, 2600],
])('%s: %s, typed as %s, has a price in %s', async (way, goods, typed, asks, sent, paid) => {
  const [, quantity, unit, price] = /^(\d+)(\S) (\d+)$/.exec(typed)!;
  const isOrder = way === '承运商公开';
  const load = { goods, quantity: 64, mode: isOrder ? 'assign' : 'scramble' } as const;
  const form = loadForm(sandbox.platform.world, 'enterprise-3', load);
  const source = await sandbox.as(3)('Bill/SourceOrder/CreateOrder', form);
  sandbox.logIn(isOrder ? '13800000002' : '13800000003');
  const isByCar = unit === '车' && goods !== '集装箱';
  const { asked, id, endpoint } = await ways[way](source, { quantity, price, isByCar });
  expect(asked).toBe(asks);
  const bodies = () => sandbox.command('requests', { path: endpoint });
  await waitFor(async () =>
    expect((await bodies()).at(-1)?.body).toMatchObject({ ...sent, price: Number(price) }),
  );
  screen.unmount();

  // A driver reserves 32 tons.
  const caller = sandbox.as(isOrder ? 2 : 3);
  const reservation = await sandbox.command('driver', { do: 'reserve', source: id });
  const record = await caller(`Bill/${isOrder ? 'CarrierOrder' : 'SourceOrder'}/GetDetail?id=${id}`);
  const pool = { condition: { scrambleInfoId: record.scrambleInfoId }, skipCount: 0, maxResultCount: 9 };
  const [reserved] = (await caller('Bill/Scramble/GetDriverScrambleListByBillId', pool)).items;
  await caller('Bill/Scramble/DriverScrambleConFirm', { driverScrambleId: reservation.id });
  await caller('Bill/Scramble/SubmitScramble', {
    driverScrambleId: reservation.id,
    qty: unit === '袋' ? 640 : 32,
  });
  const { truck, due } = await carry(caller);

  if (!isOrder)
    expect(textsOn(<SourceCard source={record} />)).toContain(`${quantity}${unit}·${price}.00${asks}`);
  for (const card of [
    <OrderQRCode key="code" dataSource={record} scrambleIdentify="1" orderLabel="" />,
    <DriverScrambleCard key="pool" item={CardDataBuilder.handlePoolData(record, reserved)} />,
    <DispatchedWaybillCard key="truck" waybill={truck} />,
    <SettlementItem key="due" item={due} update={() => {}} />,
  ])
    expect(textsOn(card)).toContain(`${price}.00${asks}`);
  expect(due.realFee).toBe(paid);
});

test.each([
  ['玉米', '60吨', '元/吨', 2240, 2704],
  ['玉米', '2车', '元/吨', 2240, 2704],
  ['胶合板材', '2车', '元/方', 3446.16, 4160],
  ['集装箱', '2车', '元/车', 70, 84.5],
])('bids for %s, offered as %s, have a price in %s', async (goods, offered, unit, paid, earned) => {
  const quantity = String(parseInt(offered, 10));
  const [owner, carrier, { world }] = [sandbox.as(3), sandbox.as(2), sandbox.platform];
  const load = { goods, quantity: 64, mode: 'bidding' } as const;
  const id = await owner('Bill/SourceOrder/CreateOrder', loadForm(world, 'enterprise-3', load));
  sandbox.logIn('13800000003');
  draw(<PublicSource orderId={id} />);
  expect(await fillIn({ quantity, price: '90', isByCar: offered === '2车' && goods !== '集装箱' })).toBe(
    unit,
  );
  await press('确认');
  await press('确定');
  await waitFor(() => expect(world.sources.get(id)?.runStatus).toBe('bidding'));
  screen.unmount();

  sandbox.logIn('13800000002');
  const item = await carrier(`Bill/SourceOrder/GetDetail?id=${id}`);
  expect(textsOn(<BidCard item={item} />)).toContain(`${goods}${offered}90.00${unit}`);
  draw(<Bidding item={item} again={false} />);
  await screen.findByText('13800000002');
  expect(textOf(screen.toJSON())).toContain(unit);
  fireEvent.changeText(screen.getByPlaceholderText('请输入竞价金额'), '84.5');
  await press('确认');
  await waitFor(() => expect(world.bids.of('sourceId', id)).toHaveLength(1));
  screen.unmount();

  const [bid] = (await owner(`Bill/SourceOrderBidding/GetCarrierBiddingList?Condition.SourceOrderId=${id}`))
    .items;
  expect(textsOn(<BidRow bid={bid} pool={new BidPool()} isChoosable isWinner={false} />)).toContain(
    `84.50${unit}`,
  );
  await owner('Bill/SourceOrderBidding/ShipperWinningCarrier', { id: bid.id });
  const [order] = (await carrier(`Bill/CarrierOrder/GetListForApp?${days}`)).items;
  expect(textsOn(<CarrierOrderCard item={order} onPress={() => {}} />)).toContain(
    `${goods}${offered}84.50${unit}`,
  );
  await carrier('Bill/BillReview/AcceptCarrierOrder', { billId: order.id });
  const truck = {
    ...trucksAt(world, 'enterprise-2')[0],
    planQty: 32,
    price: 70,
    priceUnit: order.priceUnit,
  };
  await carrier('Bill/CarrierOrder/AssignTurck', { id: order.id, truckList: [truck], prePayInfo: null });
  const { due } = await carry(carrier);
  expect(due.realFee).toBe(paid);
  expect(await sandbox.command('platform', { do: 'settle', waybill: due.consignmentId })).toMatchObject({
    money: earned,
  });
});
