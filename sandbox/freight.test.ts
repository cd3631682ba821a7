import dayjs from 'dayjs';
import { playSandbox } from '../jest/playSandbox';
import { loadForm } from './world/stories/loads';

const sandbox = playSandbox();
const { command } = sandbox;
beforeEach(() => sandbox.platform.reset());

/** Sends requests to the services below "Bill/". */
const as = (account: number) => {
  const call = sandbox.as(account);
  return (endpoint: string, body?: object) => call(`Bill/${endpoint}`, body);
};

const days = (key: string, from = '2020-01-01') => `${key}Start=${from}&${key}End=2099-12-31`;

test('every number on the tiles is the length of its list', async () => {
  await command('many', { phone: '13800000001', count: 60 });
  await command('many', { phone: '13800000003', count: 30 });
  await command('driver', { do: 'refuse' });
  for (let at = 0; at < 5; at++) await command('driver', { do: 'report' });
  const tiles: [counts: string, list: string, tiles: Record<string, string>][] = [
    [
      'CarrierOrder/GetAppCarrierStatistics',
      'CarrierOrder/GetListForApp?Condition.Status=',
      { waittingDispatch: 'waitAccept', dispatching: 'running', refused: 'refused', finish: 'finish' },
    ],
    [
      'Consignment/GetAppConsignmentStatistics',
      'Consignment/GetConsignmentListApp?Condition.Status=',
      {
        waitAccept: 'waitAccept',
        goingLoad: 'goingLoad',
        loadable: 'loadable',
        onRoad: 'onRoad',
        refused: 'refused',
        acceptance: 'acceptance',
      },
    ],
    [
      'Consignment/GetAppConsignmentStatistics',
      'Abnormal/GetDriverExceptionList?Condition.ReplyerStatus=',
      { consignmentExceptionVisibleConfirmableCount: 'undisposed' },
    ],
    [
      'Receipt/GetAppReceiptStatistics',
      'Receipt/GetReceiptList?Condition.FilterStatus=',
      { unconfirmed: 'unconfirmed', rejected: 'rejected', finish: 'finish' },
    ],
  ];
  const halfAYearAgo = dayjs().subtract(6, 'month').format('YYYY-MM-DD');
  const counted = { [halfAYearAgo]: 0, '2020-01-01': 0 };
  for (const account of [1, 2, 3, 4]) {
    const call = as(account);
    for (const from of Object.keys(counted))
      for (const [counts, list, keys] of tiles) {
        const count = await call(`${counts}?${days('Time', from)}`);
        for (const [key, status] of Object.entries(keys)) {
          const { items } = await call(`${list}${status}&${days('Condition.Time', from)}`);
          expect([account, key, count[key]]).toEqual([account, key, items.length]);
          counted[from] += items.length;
        }
      }
  }
  expect(counted[halfAYearAgo]).toBeGreaterThan(100);
  expect(counted['2020-01-01']).toBeGreaterThan(counted[halfAYearAgo]);
});

test('a load goes from the shipper through a carrier and a driver to its payment', async () => {
  const [shipper, carrier] = [as(1), as(2)];
  const form = loadForm(sandbox.platform.world, 'enterprise-1', {
    goods: '螺纹钢',
    quantity: 60,
    mode: 'bidding',
  });
  const id = await shipper('SourceOrder/CreateOrder', form);
  // The new load is still a draft, so the bid goes to another one.
  expect(await command('bidder', {})).toMatchObject({
    status: 'priced',
    sourceId: expect.not.stringMatching(id),
  });
  const offer = { sourceOrderId: id, planQty: 60, price: 90, priceUnit: 'ton', publishUnitType: 'ton' };
  expect(await shipper('SourceOrderBidding/SourceOrderPublishBidding', offer)).toBe(true);
  expect(await shipper('SourceOrderBidding/SourceOrderPublishBidding', offer)).toBe(
    '状态已变更，请刷新后重试',
  );
  expect(await carrier('SourceOrderBidding/SourceOrderPublishBidding', offer)).toBe('数据不存在');

  const [waiting] = (await carrier(`SourceOrderBidding/GetWaitBiddingOrderList?${days('Condition.Time')}`))
    .items;
  expect(waiting).toMatchObject({ id, runStatus_Text: '竞价中', unitType_Text: '吨', adPrice: 90 });
  await command('bidder', { source: id });
  await carrier('SourceOrderBidding/CarrierBiddingPrice', { sourceOrderId: id, price: 86.5 });
  const { items: bids } = await shipper(
    `SourceOrderBidding/GetCarrierBiddingList?Condition.SourceOrderId=${id}`,
  );
  expect(bids.map(({ price }: { price: number }) => price)).toEqual([86.5, 89.1]);
  await shipper('SourceOrderBidding/ShipperWinningCarrier', { id: bids[0].id });
  expect(await shipper(`SourceOrder/GetDetail?id=${id}`)).toMatchObject({
    runStatus_Text: '竞价结束',
    dispatchQty: 60,
    residueQty: 0,
    isAllowBackout: false,
  });
  const [order] = (await carrier(`CarrierOrder/GetListForApp?${days('Condition.Time')}`)).items;
  expect(order).toMatchObject({ status_Text: '待受理', orderIdentity: 'carrier', freightPrice: 86.5 });
  expect(await carrier('BillReview/AcceptCarrierOrder', { billId: order.id })).toBe(true);
  expect(await shipper('MessageService/GetNoReadNumber')).toBeGreaterThan(2);
});

test('the platform accepts a load with a price and gives it to a carrier with its own contract', async () => {
  const [shipper, carrier] = [as(1), as(2)];
  const steel = { goods: '螺纹钢', quantity: 60, mode: 'delegate' } as const;
  const id = await shipper(
    'SourceOrder/CreateOrder',
    loadForm(sandbox.platform.world, 'enterprise-1', steel),
  );
  const offer = { sourceOrderId: id, planQty: 60, priceUnit: 'ton', publishUnitType: 'ton' };
  expect(await shipper('SourceOrder/DelegatePlatform', { ...offer, price: 0 })).toBe('请输入正确的单价');
  expect(await shipper('SourceOrder/DelegatePlatform', { ...offer, price: 90 })).toBe(true);
  await command('platform', { do: 'accept', source: id, carriers: ['13800000002'] });
  const [order] = (await carrier(`CarrierOrder/GetListForApp?${days('Condition.Time')}`)).items;
  expect(order).toMatchObject({ status_Text: '待受理', assignMode: 'delegate', freightPrice: 90 });
});

test('a load in tons that is sent by the car keeps its price per ton, in all lists and payments', async () => {
  const owner = as(3);
  const corn = { goods: '玉米', quantity: 64, mode: 'scramble' } as const;
  const id = await owner('SourceOrder/CreateOrder', loadForm(sandbox.platform.world, 'enterprise-3', corn));
  const offer = { sourceOrderId: id, planQty: 2, price: 80, priceUnit: 'ton', publishUnitType: 'cube' };
  await owner('Scramble/CreateScramble', offer);
  const source = await owner(`SourceOrder/GetDetail?id=${id}`);
  expect(source).toMatchObject({ publishQty: 2, unitName: '车', adPrice: 80, priceUnit_txt: '元/吨' });

  const { id: driverScrambleId } = await command('driver', { do: 'reserve', source: id });
  const pool = { condition: { scrambleInfoId: source.scrambleInfoId }, skipCount: 0, maxResultCount: 9 };
  const { items } = await owner('Scramble/GetDriverScrambleListByBillId', pool);
  expect(items).toMatchObject([{ priceUnit_txt: '元/吨' }]);
  await owner('Scramble/DriverScrambleConFirm', { driverScrambleId });
  await owner('Scramble/SubmitScramble', { driverScrambleId, qty: 31.9 });
  const { id: consignmentId } = await command('driver', { do: 'accept' });
  const sign = { do: 'next', waybill: consignmentId, tons: 31.9 };
  for (let node = 0; node < 4; node++) await command('driver', sign);
  const waybill = await owner(`Consignment/GetDetail?id=${consignmentId}`);
  expect(waybill).toMatchObject({ planQty: 1, unitName: '车', freightPrice: 80, freightUnit_Text: '元/吨' });

  await owner('Receipt/UpdateStatusToShipperConfirm', { consignmentId, transportList: [] });
  const [due] = (await owner('SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=pay')).items;
  expect(due).toMatchObject({
    consignmentId,
    transportPrice: 80,
    transportPriceType_Text: '元/吨',
    sign_UnitAmount: 31.9,
    unitName: '吨',
    realFee: 2552,
  });
});

test('a record has the same values in lists and on its page, for each user', async () => {
  const whole = `MaxResultCount=60&${days('Condition.Time')}`;
  const bill = 'Consignment/GetDetail?id=';
  const pages: [list: string, key: string, detail: string, ownFields?: string[]][] = [
    ['SourceOrder/GetSourceOrderList?', 'id', 'SourceOrder/GetDetail?id='],
    ['CarrierOrder/GetListForApp?', 'id', 'CarrierOrder/GetDetail?id='],
    ['Abnormal/CarrierOrderAbnormalList?', 'carrierOrderId', 'CarrierOrder/GetDetail?id='],
    ['Consignment/GetConsignmentListApp?', 'id', bill],
    ['Abnormal/ConsignmentAbnormalList?', 'consignmentId', bill],
    ['Abnormal/GetDriverExceptionList?', 'consignmentId', bill, ['id']],
    ['Receipt/GetReceiptList?', 'consignmentId', bill],
    // Here, `statusTime` is the time of the confirmation.
    ['SettleAccount/GetWaitPayConsignmentList?', 'consignmentId', bill, ['statusTime']],
  ];
  for (const account of [1, 2, 3, 4, 8]) {
    const call = as(account);
    for (const [list, key, detail, ownFields = []] of pages) {
      const { items } = await call(list + whole);
      for (const item of items) {
        const told = await call(detail + item[key]);
        const shared = Object.keys(item).filter(field => field in told && !ownFields.includes(field));
        const of = (record: Record<string, unknown>) => shared.map(field => [list, field, record[field]]);
        expect(of(item)).toEqual(of(told));
      }
    }
  }
});

test('the list of an order’s trucks only has those of the chosen days', async () => {
  const carrier = as(2);
  const [order] = (await carrier('CarrierOrder/GetListForApp?Condition.Status=finish')).items;
  const trucks = async (start: string, end: string) => {
    const range = `Condition.OrderDateStart=${start}&Condition.OrderDateEnd=${end}`;
    const list = `Consignment/GetListForCarrierOrderDetail?Condition.CarrierOrderId=${order.id}&${range}`;
    return (await carrier(list)).items.length;
  };
  const day = order.orderDate.slice(0, 10);
  expect(await trucks(day, '2099-12-31')).toBeGreaterThan(0);
  expect(await trucks('2020-01-01', '2020-12-31')).toBe(0);
});

test('shipper and carrier see their own data of a waybill, and others see nothing', async () => {
  const [shipper, carrier, stranger] = [as(1), as(2), as(4)];
  const list = `Consignment/GetConsignmentListApp?Condition.Status=acceptance&${days('Condition.Time')}`;
  const ofShipper: { id: string }[] = (await shipper(list)).items;
  const ofCarrier: { id: string }[] = (await carrier(list)).items;
  const id = ofShipper.find(waybill => ofCarrier.some(each => each.id === waybill.id))?.id;
  const detail = `Consignment/GetDetail?id=${id}`;
  expect(await shipper(detail)).toMatchObject({
    orderIdentity: 'shipper',
    freightPrice: 90,
    evaluateVisibility: 'allowEvaluate',
  });
  expect(await carrier(detail)).toMatchObject({
    orderIdentity: 'carrier',
    freightPrice: 76,
    evaluateVisibility: 'disabledEvaluate',
  });
  expect(await stranger(detail)).toBe('数据不存在');
});
