import type { SettlementBill } from '../../api/bill/SettleAccountServiceProxy';
import type { BankCard } from '../../api/payCenter/WalletServiceProxy';
import { PayCardBuilder } from './PayCardBuilder';

const bill = { nonPayMoney: 80.5, currentPayMoney: 20, payWayName: '余额' } as SettlementBill;

test.each<[bill: SettlementBill, isReceipt: boolean, shown: object]>([
  [bill, false, { price: '+80.50', payName: '余额' }],
  [bill, true, { price: '+20.00', payName: '余额' }],
  [{ ...bill, payStatus: 'paying' }, false, { price: '收款中', payName: '80.50' }],
  [
    { ...bill, payStatus: 'paying', settlAccontStatus: 'cancled' },
    false,
    { price: '已作废', payName: '80.50' },
  ],
])('a bill %j (of a receipt: %s) shows %j', (record, isReceipt, shown) => {
  expect(PayCardBuilder.handleBillPriceCardCardData(record, isReceipt)).toMatchObject(shown);
});

test.each<[bill: Partial<SettlementBill>, remark: string]>([
  [
    { plateNumber: '川A7K9Z2', isAdjustment: true, beforAdjustmentMoney: 1000 },
    '川A·7K9Z2; 调账前运费总价1000.00元',
  ],
  [{ driverName: '王强', adjustmentRemark: '扣杂费' }, '王强·，扣杂费'],
  [{}, ''],
])('the remark on %j reads "%s"', (record, carrierRemark) => {
  expect(PayCardBuilder.handleBillRemarksCardCardData(record as SettlementBill)).toEqual({ carrierRemark });
});

test.each([
  ['6222021602001234567', '6222*********4567'],
  ['62220216', '62220216'],
])('of the card number %s only %s is shown', (cardNumber, bankCardNumber) => {
  const card = { id: '1', bankName: '中国银行', bankIcon: 'BOC', cardNumber } as BankCard;
  expect(PayCardBuilder.handleBankListCardCardData(card)).toMatchObject({ bankCardNumber });
});
