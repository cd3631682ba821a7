/*
 * Builds the objects that bill, waybill and bank cards display, each from one record that stays
 * unchanged. The waybill and bill address builders copy the whole record and then add the card's
 * own fields, while the others return a small new object or rows. Money passes through `money` or
 * `toFloat` on its way. The methods share no state and don't use `this`, so one that takes a
 * single parameter can be handed straight to `map`.
 */
import { getImageUrl, ImageFileType } from '../../api/Files';
import { infoRows } from '../format/infoRows';
import { NumberFormatRules } from '../format/NumberFormatRules';
import { toFloat } from '../format/SettlementText';
import { showPriceUnitText, showUnitNameText } from '../format/UnitTexts';

/**
 * Called below without its object, so `formatMoneyNumber` can't rely on `NumberFormatRules` being
 * its `this`.
 */
const { formatMoneyNumber: money } = NumberFormatRules;

type Text = string | null;
type Quantity = number | string | null;

/** A waybill whose freight is settled. */
interface SettlementRow {
  plateNumber?: Text;
  payStatus_Text?: Text;
  statusTime?: Text;
  deliveryName?: Text;
  deliveryArea?: Text;
  receivingName?: Text;
  receivingAddress?: Text;
  shipperName?: Text;
  goodsName?: Text;
  sign_UnitAmount?: Quantity;
  unitName?: Text;
  unitType_Text?: Text;
  transportPrice?: Quantity;
  priceUnit_txt?: Text;
  transportPriceType_Text?: Text;
}

interface LedgerEntry {
  id?: string;
  outTradeNo?: Text;
  payerName?: Text;
  transactionStatus_Text?: Text;
  createTime?: Text;
  createTime_str?: Text;
}

interface SettlementBill {
  settleAccountNo?: Text;
  payStatus?: string;
  settlAccontStatus?: string;
  receivingCompanyName?: Text;
  receiptTime?: Text;
  truck_NetWeight?: Quantity;
  transportPrice?: Quantity;
  transportPriceType_Text?: Text;
  currentPayMoney?: Quantity;
  nonPayMoney?: Quantity;
  alreadyPayMoney?: Quantity;
  realFee?: Quantity;
  beforAdjustmentMoney?: Quantity;
  isAdjustment?: boolean;
  adjustmentRemark?: Text;
  payWayName?: Text;
  payWay_Text?: Text;
  driverName?: Text;
  plateNumber?: Text;
}

interface BankCard {
  id: string;
  bankName: string;
  /** The code by which the server finds the icon. */
  bankIcon: string;
  cardNumber: string;
  pubCardType?: string;
  pubCardType_Text?: Text;
  bankCardType_Text?: Text;
  auditStatus?: string;
}

/** Turns what is paid, and what it is paid with, into what cards show. */
export class PayCardBuilder {
  /**
   * The copied row comes first, so the card's fields win where the row has one of the same name.
   * An amount of 0 still shows, because `??` replaces just null and undefined.
   */
  static handleDriverSttleData<Row extends SettlementRow>(row: Row) {
    return {
      ...row,
      isReturnItem: false,
      showButton: false,
      showJudgeBtn: false,
      carNum: row.plateNumber,
      status: row.payStatus_Text,
      publishTime: row.statusTime,
      pick_up_company: row.deliveryName,
      pickupAddress: row.deliveryArea,
      dischargeCompany: row.receivingName,
      dischargeAddress: row.receivingAddress,
      dischargeDistance: '',
      carrierName: row.shipperName,
      goods: row.goodsName,
      unit: `${row.sign_UnitAmount ?? ''}${showUnitNameText(row, row.unitType_Text)}`,
      price: money(row.transportPrice) + showPriceUnitText(row, row.transportPriceType_Text),
    };
  }

  /**
   * Two values depend on a second field: the trade number is passed on only with an `id`, and the
   * time text only with a `createTime`.
   */
  static handleOrderinfo(entry: LedgerEntry) {
    return infoRows([
      ['交易单号', entry.id && entry.outTradeNo],
      ['付款账户', entry.payerName],
      ['当前状态', entry.transactionStatus_Text],
      ['创建时间', entry.createTime && entry.createTime_str],
    ]);
  }

  /**
   * The label changes with `payStatus`, but the number under it is `settleAccountNo` in both
   * cases. The unformatted `transportPrice` stays in the result beside the formatted `price`.
   */
  static handleBillAddressCardCardData<Bill extends SettlementBill>(bill: Bill) {
    return {
      ...bill,
      codeNum: bill.payStatus === 'payed' ? '支付单号' : '结算单号',
      number: bill.settleAccountNo,
      provideAddress: bill.receivingCompanyName,
      returnTime: bill.receiptTime,
      weight: bill.truck_NetWeight,
      price: money(bill.transportPrice) + (bill.transportPriceType_Text ?? ''),
    };
  }

  /** A bill of a recorded receipt shows what that receipt brought; any other what is still to come. */
  static handleBillPriceCardCardData(bill: SettlementBill, isReceipt = false) {
    // With 500 in `currentPayMoney` and 200 in `nonPayMoney`, a receipt shows 500 and any other
    // bill 200.
    const amount = toFloat(isReceipt ? bill.currentPayMoney : bill.nonPayMoney);
    const amounts = {
      nonSettleMoney: toFloat(bill.nonPayMoney),
      realPaymen: toFloat(bill.realFee),
      alreadySettleMoney: toFloat(bill.beforAdjustmentMoney),
      carrierAlreadyPayMoney: toFloat(bill.alreadyPayMoney),
      payWayName: bill.payWayName,
      payWayStr: bill.payWay_Text,
    };
    // The cancelled state is tested first, so it wins over a payment in progress. In both of these
    // cases `price` holds the name of the state, and the amount moves to `payName`.
    if (bill.settlAccontStatus === 'cancled')
      return { ...amounts, price: '已作废', color: '#999', payName: amount };
    if (bill.payStatus === 'paying')
      return { ...amounts, price: '收款中', color: '#40a9ff', payName: amount };
    return { ...amounts, price: `+${amount}`, color: '#333', payName: bill.payWayName };
  }

  static handleBillRemarksCardCardData(bill: SettlementBill) {
    const { driverName, plateNumber, isAdjustment, beforAdjustmentMoney, adjustmentRemark } = bill;
    // Driver 李 with plate 鲁B12345 gives "李·鲁B·12345; ". A part whose field is missing is falsy,
    // and `filter(Boolean)` drops it, so that `join` doesn't write "false" into the remark.
    const parts = [
      driverName && `${driverName}·`,
      plateNumber && `${plateNumber.slice(0, 2)}·${plateNumber.slice(2)}; `,
      isAdjustment && `调账前运费总价${toFloat(beforAdjustmentMoney)}元`,
      adjustmentRemark && `，${adjustmentRemark}`,
    ];
    return { carrierRemark: parts.filter(Boolean).join('') };
  }

  static handleBankListCardCardData(card: BankCard) {
    // A 16-digit number becomes its first four digits, 6 asterisks (16 - 10) and its last four.
    // `Math.max` is needed because `repeat` throws on a negative count, which fewer than 10 digits
    // would give.
    const { id, bankName, cardNumber, pubCardType } = card;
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
    };
  }
}
