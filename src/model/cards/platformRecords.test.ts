/*
 * Fetches records through the API services, with a sandbox behind them, and runs the card builders
 * over the answers. `expectWhole` then checks the resulting cards against patterns for the fields
 * they show. The tests share one sandbox and its login: the first three use the login made in
 * `beforeAll`, and the last one logs in as someone else, so a test added after it would start with
 * that other login.
 */
import dayjs from 'dayjs';
import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import { serviceConfig } from '../../api/ServiceConfig';
import { PayCardBuilder } from '../../store/pay/PayCardBuilder';
import { CardDataBuilder } from './CardDataBuilder';

const sandbox = playSandbox();
beforeAll(async () => {
  serviceConfig.setImageUrlByPrex(sandbox.url);
  sandbox.logIn('13800000003');
});

/**
 * A range this wide keeps the dates of the records from deciding the result. `as const` makes it a
 * tuple, which TypeScript needs to spread it into two separate parameters.
 */
const RANGE = ['2020-01-01', '2099-12-31'] as const;

/** Expects the given texts, and no text like "undefined" for a missing field. */
function expectWhole(cards: object[], shown: Record<string, RegExp>) {
  // Without this check an empty list would pass, since the loop below would never run.
  expect(cards.length).toBeGreaterThan(0);
  for (const card of cards) {
    expect(JSON.stringify(card)).not.toMatch(/undefined|NaN|\[object/);
    for (const [field, text] of Object.entries(shown))
      expect(String(card[field as keyof typeof card])).toMatch(text);
  }
}

/**
 * Shared by the lists of waybills, return bills and settlements, whose builders have to agree on
 * these field names. A fitting price is "120.00元/吨", a fitting unit "32.5吨".
 */
const listed = {
  carNum: /^.{7,8}$/,
  goods: /./,
  pick_up_company: /./,
  dischargeAddress: /./,
  status: /./,
  publishTime: /^\d{4}-/,
  unit: /^[\d.]+\D+$/,
  price: /^\d+\.\d\d元\/./,
};

test('waybills and their details', async () => {
  const service = BillReview.getConsignmentService();
  const { items } = await service.getConsignmentListApp('none', 'none', 'none', '', '', '', '', ...RANGE);
  expectWhole(items.map(CardDataBuilder.handleNewWayBillCardData), listed);

  const details = await Promise.all(items.slice(0, 5).map(({ id }) => service.getDetail(id)));
  expectWhole(details.map(CardDataBuilder.handleWayBillDetailInfoCardData), {
    amount: /^[\d.]+$/,
    priceUnit: /^元/,
  });
  expectWhole(details.map(CardDataBuilder.handleDriverInfoCardData), {
    name: /./,
    phone: /^1\d{10}$/,
    orderNum: /^YD/,
  });
  expectWhole(details.map(CardDataBuilder.handleShipperInfo), { shipperName: /./, phone: /^1\d{10}$/ });
  // Here the card is a list of rows, and its own `length` is the field under test: "0" fails, "10"
  // passes.
  expectWhole(details.map(CardDataBuilder.handleDeliveryInfoCardData), { length: /[1-9]/ });
});

test('return bills', async () => {
  const { items } = await BillReview.getReceiptService().getReceiptList('none', 'none', '', '', '', ...RANGE);
  expectWhole(
    items.map(returnBill => CardDataBuilder.handleRuturnOrderCardData(returnBill, '未确认')),
    listed,
  );
});

test('carrier orders and goods sources', async () => {
  const orders = BillReview.getCarrierOrderService();
  const { items } = await orders.getListForApp('none', 'none', 'none', 'none', '', '', '', ...RANGE);
  const details = await Promise.all(items.slice(0, 5).map(({ id }) => orders.getDetail(id)));
  expectWhole(details.map(CardDataBuilder.handleCarrierBasicInfo), {
    price: /^\d+\.\d\d$/,
    priceUnit: /^元/,
  });
  expectWhole(details.map(CardDataBuilder.handleDeliveryCarInfo), { length: /2/ });
  // The first two amounts need a digit or point, but the last may be empty, so "可抢吨" passes as
  // well.
  for (const order of details)
    expect(CardDataBuilder.handleCarrierDetailYellowBackgroundText(order)).toMatch(
      /^剩余[\d.]+吨，可调度[\d.]+吨，可抢[\d.]*吨。$/,
    );

  const sources = BillReview.getSourceOrderService();
  // Takes the first source by destructuring, so an empty list fails the test right here.
  const [{ id }] = (await sources.getSourceOrderList('', 'none', 'none', ...RANGE)).items;
  expectWhole([CardDataBuilder.handleDeliveryInfo(await sources.getDetail(id))], { length: /[1-9]/ });
});

test('bills of a carrier and bank cards', async () => {
  sandbox.logIn('13800000002');
  const settlements = BillReview.getSettleAccountService();
  const { items } = await settlements.getWaitPayConsignmentList('none');
  expectWhole(items.map(PayCardBuilder.handleDriverSttleData), listed);

  const wallet = PayCenter.getWalletService();
  const cards = (await wallet.getBankCardList()).items;
  // At least one asterisk is required, so the card number must have 11 characters or more.
  expectWhole(cards.map(PayCardBuilder.handleBankListCardCardData), { bankCardNumber: /^\d{4}\*+\d{4}$/ });

  // Asks for this month and the last one, so that a payment made shortly before the turn of the
  // month is still found. The months have no leading zero, as in "2024-3".
  const months = [dayjs(), dayjs().subtract(1, 'month')].map(month => month.format('YYYY-M'));
  const ledgers = await Promise.all(months.map(month => wallet.getPaymentList(month, 'none')));
  // This payment's `dataSourceId` leads to the bills that the remaining checks use.
  const payment = ledgers.flatMap(({ items }) => items).find(entry => entry.dataSourceType === '结算支付')!;
  expect(PayCardBuilder.handleOrderinfo(payment)).toHaveLength(4);
  const bills = (await settlements.getAppReceiveMoneyList(payment.dataSourceId ?? undefined)).items;
  expectWhole(bills.map(PayCardBuilder.handleBillAddressCardCardData), {
    number: /^JS/,
    price: listed.price,
  });
  // Wrapped in a function because `map` would otherwise pass the index as `isReceipt`. The pattern
  // wants a plus sign, so these bills may be neither cancelled nor being paid.
  expectWhole(
    bills.map(bill => PayCardBuilder.handleBillPriceCardCardData(bill, true)),
    { price: /^\+\d+\.\d\d$/, payName: /./ },
  );
  expectWhole(bills.map(PayCardBuilder.handleBillRemarksCardCardData), { carrierRemark: /·/ });
});
