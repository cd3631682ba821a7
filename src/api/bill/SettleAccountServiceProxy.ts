/*
 * Covers paying for waybills and looking up what has been paid. The data runs from
 * `WaitPayConsignment`, the row still to be paid, through `ConsignmentPayInput`, the payment sent
 * for it, to `SettlementBill`, the row read back afterwards. `getPayData` supplies the accounts
 * that can receive the money. The list calls share one pattern: filters first, then the page
 * parameters, with the query keys in the same order as the arguments.
 */
import type {
  BalanceTypeEnum,
  BusinessRoleEnum,
  CardTypeEnum,
  PayStatusEnum,
  SettlAccontStatusEnum,
  SettleAccountPayWayEnum,
  SettleTypeEnum,
  TaxValueMode,
  TransportPriceTypeEnum,
} from '../../enums/SharedEnums';
import { type Items, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';
import type { TransportGoods } from './OrderFields';

/** A waybill whose freight is not paid yet. */
export interface WaitPayConsignment extends TransportGoods {
  consignmentId: string;
  feeId: string;
  driverId: string;
  driverName: string;
  plateNumber: string;
  belong: string;
  shipperId: string;
  shipperName: string;
  /**
   * Comes separately from `payStatus`, and the type sets no link between the two, so one cannot be
   * worked out from the other here.
   */
  canPay: boolean;
  payStatus: PayStatusEnum;
  payStatus_Text: string;
  statusTime: string;
  insuredStatus_Text: string;
  realFee: number;
  /** Null if nothing is paid yet. */
  alreadyPayMoney?: number;
  receivableFee: number;
  increaseFee: number;
  reduceFee: number;
  damageFee: number;
  taxValueMode: TaxValueMode;
  taxMoney: number;
  isDirectAssign: boolean;
  calculateFeeType: BalanceTypeEnum;
  transportPrice: number;
  transportPriceType: TransportPriceTypeEnum;
  transportPriceType_Text: string;
  truck_UnitAmount: number;
  sign_UnitAmount: number;
  /**
   * This and the next field are text for display. The numbers for calculation are in the two
   * `UnitAmount` fields.
   */
  showTruck_Amount: string;
  showSign_Amount: string;
  /** Per mille. The next field is in tonnes. */
  realLossRate: number;
  /**
   * Mind the two units when comparing with the rate: 3 per mille of 30 tonnes is 0.09 tonnes.
   */
  realLossWeight: number;
  deliveryArea: string;
  cardType: CardTypeEnum;
}

export interface ConsignmentPayInput {
  feeId: string;
  calculateFeeType: BalanceTypeEnum;
  payWay: SettleAccountPayWayEnum;
  receivableFee: number;
  /**
   * Sent next to `receivableFee` and not derived from it, so the caller sets both.
   */
  payMoney: number;
  payWayCode?: string;
  payDate?: string;
  bankTradeNo?: string;
  remark?: string;
  isNeedPlatformHelpPay: boolean;
  /**
   * The receiver fields are optional whatever `isNeedPlatformHelpPay` says, so the compiler does
   * not report a payment without a receiver.
   */
  reveiverCardId?: string;
  realReceiverId?: string;
  realReceiverName?: string;
  realReceiverPhone?: string;
  isContainTax?: boolean;
  taxMoney: number;
}

export interface ReceiverAccount {
  bankId: string;
  receiverId: string;
  holderName: string;
  phone: string;
  companyName: string;
  /**
   * An account can come without a card number, so code that shows or shortens it must handle
   * undefined.
   */
  cardNumber?: string;
  cardType: CardTypeEnum;
  openedBankNodeName: string;
  isDriverCaptainWallet: boolean;
  isBelongtoDriver: boolean;
  isDefaultReceiver: boolean;
}

/** One of the bills that a payment has paid. */
export interface SettlementBill {
  settleAccountNo: string;
  receiptTime: string;
  provideCompanyName: string;
  receivingCompanyName: string;
  goodsName: string;
  /** In tonnes. Missing until it is known. */
  truck_NetWeight?: number;
  transportPrice: number;
  transportPriceType_Text: string;
  /** Text with its unit. */
  mileage: string;
  /**
   * What is open, what was paid and what this payment covers are separate fields. None of them is
   * calculated here.
   */
  nonPayMoney: number;
  alreadyPayMoney: number;
  realFee: number;
  currentPayMoney: number;
  payWay_Text: string;
  payWayName?: string;
  payStatus: PayStatusEnum;
  settlAccontStatus: SettlAccontStatusEnum;
  driverName: string;
  plateNumber: string;
  isAdjustment: boolean;
  /**
   * Typed as present even if `isAdjustment` is false, so test that flag and not this amount to
   * recognise an adjusted bill.
   */
  beforAdjustmentMoney: number;
  adjustmentRemark: string;
}

export class SettleAccountServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SettleAccount';

  /**
   * `redirectUrl` can be missing from a good answer, so the caller needs a path without a
   * redirect.
   */
  submitConsignmentPay = this.post<ConsignmentPayInput, { redirectUrl?: string }>('SubmitConsignmentPay');

  /**
   * Arguments count by position even when they are left undefined: to filter by `belong` alone,
   * seven placeholders go before it. The accounts are wrapped in `receiveList`, not in `Items`.
   */
  getPayData = this.get<
    [
      payWay?: SettleAccountPayWayEnum,
      receiverId?: string,
      receiverName?: string | null,
      receiverOrgCode?: string | null,
      receiverBusinessRole?: BusinessRoleEnum,
      settleAccountType?: SettleTypeEnum,
      isUseReceiverName?: boolean,
      belong?: string | null,
      isOnlyDriverCaptionData?: boolean,
    ],
    { receiveList: ReceiverAccount[] }
  >(
    'GetPayData',
    nonNull('PayWay'),
    nonNull('ReceiverId'),
    optional('ReceiverName'),
    optional('ReceiverOrgCode'),
    nonNull('ReceiverBusinessRole'),
    nonNull('SettleAccountType'),
    nonNull('IsUseReceiverName'),
    optional('Belong'),
    nonNull('IsOnlyDriverCaptionData'),
  );

  /**
   * `Condition` is itself the key of one text here, not a prefix as in `Condition.PayerId`.
   */
  getDriverAppPayerAccountList = this.get<[condition?: string, ...Page]>(
    'GetDriverAppPayerAccountList',
    nonNull('Condition'),
    ...page,
  );
  getDriverAppTotalMoney = this.get<[payerId?: string]>('GetDriverAppTotalMoney', nonNull('payerId'));

  getDriverAppSettleAccountList = this.get<
    [payerId?: string, beginPayDate?: string | null, endPayDate?: string | null, ...Page]
  >(
    'GetDriverAppSettleAccountList',
    nonNull('Condition.PayerId'),
    optional('Condition.BeginPayDate'),
    optional('Condition.EndPayDate'),
    ...page,
  );

  getDriverAppReceiveMoneyList = this.get<[payerId?: string, jsId?: string | null, ...Page]>(
    'GetDriverAppReceiveMoneyList',
    nonNull('Condition.PayerId'),
    optional('Condition.JsId'),
    ...page,
  );
  /**
   * `jsId` may be undefined but not null, whereas `getDriverAppReceiveMoneyList` accepts both. Its
   * rows are typed as well, unlike those of that call.
   */
  getAppReceiveMoneyList = this.get<[jsId?: string, ...Page], Items<SettlementBill>>(
    'GetAppReceiveMoneyList',
    nonNull('Condition.JsId'),
    ...page,
  );
  getDriverAppFee = this.get<[consignmentId?: string]>('GetDriverAppFee', nonNull('consignmentId'));
  /**
   * The query key is spelled `ConsignmnetId`, which differs from the key of `getDriverAppFee`, so
   * the two cannot be copied from each other.
   */
  getDriverAppFeeList = this.get<[consignmnetId?: string, ...Page]>(
    'GetDriverAppFeeList',
    nonNull('Condition.ConsignmnetId'),
    ...page,
  );

  /**
   * Filters that are not wanted must still be given as undefined once page values follow, because
   * these start at the fifth argument.
   */
  getWaitPayConsignmentList = this.get<
    [
      payStatus?: PayStatusEnum,
      keyValue?: string | null,
      beginDate?: string | null,
      endDate?: string | null,
      ...Page,
    ],
    Items<WaitPayConsignment>
  >(
    'GetWaitPayConsignmentList',
    nonNull('Condition.PayStatus'),
    optional('Condition.KeyValue'),
    optional('Condition.BeginDate'),
    optional('Condition.EndDate'),
    ...page,
  );
}
