import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import type { ConsignmentDetail, ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import { CardDataBuilder } from './CardDataBuilder';

const waybill: ConsignmentRow = {
  id: '1',
  status_Text: '运输中',
  status: 'onRoad',
  unitType: 'ton',
  unitType_Text: '吨',
  planQty: 32.5,
  freightPrice: 85,
  freightUnit_Text: '元/吨',
};

test.each<[change: Partial<ConsignmentRow>, card: object]>([
  [{}, { unit: '32.5吨', price: '85.00元/吨', showButton: true }],
  [{ unitType: 'cube', unitType_Text: '车' }, { unit: '1车' }],
  [
    { unitName: '袋', priceUnit_txt: '元/袋' },
    { unit: '32.5袋', price: '85.00元/袋' },
  ],
  [
    { planQty: 0, freightPrice: 0 },
    { unit: '', price: '' },
  ],
  [{ status: 'waitAccept' }, { showButton: false }],
  [{ vehiclesType: 'cargoVessel' }, { showButton: false }],
])('the card of a waybill with %j shows %j', (change, card) => {
  expect(CardDataBuilder.handleNewWayBillCardData({ ...waybill, ...change })).toMatchObject(card);
});

test.each<[status: ConsignmentDetail['status'], value: string]>([
  ['goingLoad', '2天'],
  ['onRoad', '2026-03-05 12:00截止'],
  ['arrived', '准时'],
])('a waybill in state %s shows its time as %s', (status, value) => {
  const times = { transitDay: 2, receivingTime: '2026-03-05 12:00:00', arrivedTime: '2026-03-05 12:00:00' };
  expect(CardDataBuilder.handleDeliveryInfoCardData({ status, ...times, payWay: 'none' })).toEqual([
    { title: '在途时间', value },
  ]);
});

test.each([
  CardDataBuilder.handleWayBillDetailInfoCardData,
  CardDataBuilder.handleCarrierBasicInfo,
  CardDataBuilder.handleDeliveryInfoCardData,
  CardDataBuilder.handleDeliveryInfo,
  CardDataBuilder.handleTaskCardData,
  CardDataBuilder.handleCarrierInfoCardData,
  CardDataBuilder.handleDriverInfoCardData,
  CardDataBuilder.handleShipperInfo,
])('a detail card is empty until its record is loaded (%#)', build => {
  for (const record of [undefined, null, {}])
    expect(Object.values(build(record)).filter(Boolean)).toEqual([]);
});

test('the remaining quantity of a carrier order is shown in its own unit', () => {
  const order: CarrierOrderRecord = {
    id: '1',
    unitType: 'ton',
    unitName: '吨',
    residueQty: 0,
    assignableQty: 12.5,
    publishUnitType: 'cube',
    publishUnitType_Text: '车',
  };
  const tell = CardDataBuilder.handleCarrierDetailYellowBackgroundText;
  expect(tell(order)).toBe('剩余0吨，可调度12.5吨，可抢车。');
  expect(tell({ ...order, scrambleResidueQty: 3, publishUnitType: 'none' })).toBe(
    '剩余0吨，可调度12.5吨，可抢3吨。',
  );
  expect(tell(order, true)).toBe('剩余0吨');
  expect(tell(null)).toBe('');
});

test('the last row of the terms is a link to the attachment', () => {
  const url = { agEnclosureName: '%E5%90%88%E5%90%8C.pdf', url: 'file-1' };
  expect(CardDataBuilder.handleDeliveryInfo({ driveAge: 3, carAge: 0, url }, '附件合同')).toEqual([
    { title: '驾龄', value: 3 },
    { title: '附件合同', value: url },
  ]);
});

test('without a price, no unit is shown', () => {
  const order = {
    billCode: 'C1',
    goodsName: '钢材',
    planQty: 5,
    unitType_Text: '吨',
    freightUnit_Text: '元/吨',
  };
  expect(CardDataBuilder.handleCarrierBasicInfo(order)).toMatchObject({ price: '', priceUnit: '' });
  expect(CardDataBuilder.handleDeliveryCarInfo(order)[1].value).toBe('钢材 | 5吨');
  expect(CardDataBuilder.handleDeliveryCarInfo({ ...order, freightPrice: 85 })[1].value).toBe(
    '钢材 | 5吨 | 85.00元/吨',
  );
});

test('the weight of goods in other units is calculated with their proportion', () => {
  expect(CardDataBuilder.getTransportTonCount('other', '4.35', 1.15)).toBe(5.0025);
  expect(CardDataBuilder.getTransportTonCount('other', '', 0.25)).toBe(0);
  expect(CardDataBuilder.getInputLimit('other', 0.5)).toBe(198);
  expect(CardDataBuilder.getInputLimit('ton', 0.5)).toBe(99);
});
