import type { SettlementBill, WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import { getImageUrl, ImageFileType } from '../../api/Files';
import type { BankCard, LedgerEntry } from '../../api/payCenter/WalletServiceProxy';
import { DateUtil } from '../../model/format/DateUtil';
import { infoRows } from '../../model/format/infoRows';
import { toFloat } from '../../model/format/SettlementText';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import { cardTroubles } from './cardTroubles';

/** Turns payments and bank cards into the data of their cards on the screen. */
export class PayCardBuilder {
  static handleDriverSttleData(row: WaitPayConsignment) {
    return {
      ...row,
      isReturnItem: false,
      showButton: false,
      showJudgeBtn: false,
      carNum: row.plateNumber,
      status: row.payStatus_Text,
      publishTime: DateUtil.serviceTimeConvertTimeWithoutSecond(row.statusTime),
      pick_up_company: row.deliveryName,
      pickupAddress: row.deliveryArea,
      dischargeCompany: row.receivingName,
      dischargeAddress: row.receivingAddress,
      dischargeDistance: '',
      carrierName: row.shipperName,
      goods: row.goodsName,
      unit: withUnit(row.sign_UnitAmount, showUnitNameText(row, row.unitType_Text)),
      price: priceText(row.transportPrice, showPriceUnitText(row, row.transportPriceType_Text)),
    };
  }

  static handleOrderinfo(entry: LedgerEntry) {
    return infoRows([
      ['交易单号', entry.id && entry.outTradeNo],
      ['付款账户', entry.payerName],
      ['当前状态', entry.transactionStatus_Text],
      ['创建时间', entry.createTime && entry.createTime_str],
    ]);
  }

  static handleBillAddressCardCardData(bill: SettlementBill) {
    return {
      ...bill,
      codeNum: bill.payStatus === 'payed' ? '支付单号' : '结算单号',
      number: bill.settleAccountNo,
      provideAddress: bill.receivingCompanyName,
      returnTime: bill.receiptTime,
      weight: bill.truck_NetWeight,
      price: priceText(bill.transportPrice, bill.transportPriceType_Text ?? ''),
    };
  }

  /** If the payment is recorded, `price` is the amount that it moved. Otherwise it is the amount still due. */
  static handleBillPriceCardCardData(bill: SettlementBill, isRecorded = false, sign: '+' | '-' = '+') {
    const amount = toFloat(isRecorded ? bill.currentPayMoney : bill.nonPayMoney);
    const amounts = {
      nonSettleMoney: toFloat(bill.nonPayMoney),
      realPaymen: toFloat(bill.realFee),
      alreadySettleMoney: toFloat(bill.beforAdjustmentMoney),
      carrierAlreadyPayMoney: toFloat(bill.alreadyPayMoney),
      payWayName: bill.payWayName,
      payWayStr: bill.payWay_Text,
    };
    if (bill.settlAccontStatus === 'cancled')
      return { ...amounts, price: '已作废', color: '#999', payName: amount };
    if (bill.payStatus === 'paying')
      return { ...amounts, price: '收款中', color: '#40a9ff', payName: amount };
    return { ...amounts, price: `${sign}${amount}`, color: '#333', payName: bill.payWayName };
  }

  static handleBillRemarksCardCardData(bill: SettlementBill) {
    const { driverName, plateNumber, isAdjustment, beforAdjustmentMoney, adjustmentRemark } = bill;
    const parts = [
      driverName && `${driverName}·`,
      plateNumber && `${plateNumber.slice(0, 2)}·${plateNumber.slice(2)}; `,
      isAdjustment && `调账前运费总价${toFloat(beforAdjustmentMoney)}元`,
      adjustmentRemark && `，${adjustmentRemark}`,
    ];
    return { carrierRemark: parts.filter(Boolean).join('') };
  }

  static handleBankListCardCardData(card: BankCard) {
    const { id, bankName, cardNumber = '', pubCardType } = card;
    return {
      id,
      bankName,
      pubCardType,
      bankIcon: getImageUrl(ImageFileType.Bank, card.bankIcon),
      bankCardNumber:
        cardNumber.slice(0, 4) + '*'.repeat(Math.max(cardNumber.length - 10, 0)) + cardNumber.slice(-4),
      bankAccount: card.pubCardType_Text,
      bankDescribe: card.bankCardType_Text === '无' ? '' : card.bankCardType_Text,
      isNormal: card.auditStatus === 'audited',
      trouble: card.auditStatus === 'audited' ? '' : (cardTroubles[card.auditStatus] ?? '未审核'),
    };
  }
}
