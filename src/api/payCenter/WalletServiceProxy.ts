/*
 * Covers the user's wallet: opening it, paying in and out, its password, its bank cards and its
 * ledger. Opening, recharging and withdrawing answer with `WalletAnswer`, which reports a refusal
 * as data, while the password calls answer with a bare boolean. The result of a recharge or
 * withdrawal is read by a separate call that takes a trade id. Amounts are typed as numbers in
 * some shapes and as text in others, so check the type before calculating.
 */
import type {
  AuditStatusEnum,
  BalanceTradeTypeEnum,
  CardTypeEnum,
  DataSourceTypeEnum,
  ETransactionStatus,
  PubCardTypeEnum,
  SettleAccountPayWayEnum,
  SettleTypeEnum,
} from '../../enums/SharedEnums';
import { type Items, list, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

/** The wallet's balance, and the part of it that can be withdrawn. */
export interface Balance {
  balance: number;
  /**
   * Compare a withdrawal with this field and not with `balance`: with a balance of 100 and 80
   * here, 90 is too much.
   */
  drowMoney: number;
}

/** `message` is the reason of a refusal. */
export interface WalletAnswer {
  /**
   * Must be checked after each call that answers with this type. A refusal can arrive as an
   * ordinary answer, so a promise that resolves does not yet mean success.
   */
  isOK: boolean;
  message?: string;
}

/** The optional fields are for certain banks. */
export interface OpenWalletInput {
  bankAccount: string;
  bankName: string;
  pufaHouseBankCode: string;
  payPassword?: string;
  customerName?: string;
  certificateNo?: string;
  email?: string;
  bankTypes?: string;
  lostPhone?: string;
  contactName?: string;
  bankNameProvCode?: string;
  belong?: string;
  enterprise_ChinaPay?: { legalPerson: string; cardHolderAddress: string; contactName: string };
}

export interface RechargeInput {
  payChannel: string;
  bank: string;
  cardNo: string;
  /**
   * Text here, but a number in `WithdrawInput`, so the two inputs cannot share one amount without
   * conversion.
   */
  money: string;
  password: string;
  holderName: string;
}

export interface WithdrawInput {
  bank: string;
  payee: string;
  cardNo: string;
  money: number;
  password: string;
}

/** Pay passwords are sent as MD5 digests. To set the first one, send it as old and new password. */
export interface SetPayPasswordInput {
  oldPayPassword: string;
  newPayPassword: string;
  belong?: string;
}

export interface ResetPayPasswordInput {
  newPayPassword: string;
  /**
   * Takes the place of the old password, which this input does not ask for, unlike
   * `SetPayPasswordInput`.
   */
  verifyCode: string;
  phoneNumber: string;
  belong?: string;
}

export interface BankCard {
  id: string;
  /** "添加银行卡" is not a card: it stands for the button that adds one. */
  name?: string;
  bankName: string;
  /** The bank's code, for `getImageUrl`. */
  bankIcon: string;
  cardNumber: string;
  holderName: string;
  pubCardType?: PubCardTypeEnum;
  pubCardType_Text: string;
  bankCardType_Text: string;
  auditStatus: AuditStatusEnum;
  /** The fields from here on come only for cards that can be edited. */
  bankPhone?: string;
  openedBankNodeCode?: string;
  certificateNo?: string;
  provName?: string;
  provCode?: string;
  bankCode?: string;
}

export interface AddBankCardInput {
  cardType: CardTypeEnum;
  cardNumber: string;
  bankName: string;
  bankCode: string;
  pubCardType?: PubCardTypeEnum;
  openedBankNodeName?: string;
  openedBankNodeCode?: string;
  idCardPositive?: string;
  idCardSide?: string;
  holderName?: string;
  phoneNumber?: string;
}

export interface UpdateBankCardInput {
  bankCardId: string;
  bankName: string;
  cardNumber: string;
  /**
   * Mandatory here but optional in `BankCard`, as is `certificateNo`. An edit that starts from a
   * listed card must therefore deal with a missing value first.
   */
  openedBankNodeCode: string;
  holderName: string;
  certificateNo: string;
  phoneNumber?: string;
  provinceCode?: string;
}

/** One payment into or out of the wallet. */
export interface LedgerEntry {
  id: string;
  dataSourceType: DataSourceTypeEnum;
  tradeType: BalanceTradeTypeEnum;
  transactionStatus: ETransactionStatus;
  transactionStatus_Text: string;
  payerName: string;
  receiverName: string;
  dataSourceTitle: string;
  /** The id of the payment, to list its bills. */
  dataSourceId?: string;
  outTradeNo: string;
  createTime: string;
  createTime_str: string;
  /** Shown without formatting. */
  tradeMoney: number | string;
}

export interface Ledger {
  items: LedgerEntry[];
  /**
   * The totals come beside the entries, which is why the ledger has its own type instead of
   * `Items`. The capital letters in the two names are part of the keys.
   */
  totalInfo: { InMoney: number; OutMoney: number };
}

export interface WithdrawResult {
  bankName: string;
  withdrawMoney: number;
  outTradeNo: string;
  createTime: string;
  transactionStatus: ETransactionStatus;
  icon: string;
  remark: string;
  serviceFee: number;
  balance: number;
}

export interface RechargeResult {
  /**
   * Can be text, so convert it before adding the fee: '100' + 5 gives '1005'. `balance` below
   * needs the same care, unlike the one in `WithdrawResult`.
   */
  rechargeMoney: number | string;
  serviceFee: number;
  transactionStatus_Text: string;
  createTime: string;
  bankName: string;
  lastNo: string;
  outTradeNo: string;
  balance: number | string;
  remark: string;
}

export interface BankBranch {
  branchName: string;
  branchNo: string;
}

export interface MyWallet {
  platName: string;
  /** Empty if the wallet is not opened yet. */
  walletNo: string;
  balance: number;
  belong: string;
}

export interface BankProvince {
  provName: string;
  provCode: string;
}

export class WalletServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/Wallet';

  open = this.post<OpenWalletInput, WalletAnswer>('Open');
  recharge = this.post<RechargeInput, WalletAnswer>('Recharge');
  /**
   * Adds `belongId` to the usual answer. The type has it even for a refusal, so test `isOK` first.
   */
  withdraw = this.post<WithdrawInput, WalletAnswer & { belongId: string }>('Withdraw');
  setPayPassword = this.post<SetPayPasswordInput, boolean>('SetPayPassword');
  resetPayPassword = this.post<ResetPayPasswordInput, boolean>('ResetPayPassword');
  validPayPassword = this.post<{ payPassword: string; belong?: string }, boolean>('ValidPayPassword');
  /**
   * The two flags are independent: a card can be added while a password still has to be set.
   */
  addBankCard = this.post<AddBankCardInput, { isSuccess: boolean; needSetPassword: boolean }>('AddBankCard');
  /**
   * Accepts several ids under one key, hence `list` instead of `optional`. The type also allows
   * null.
   */
  getBankCardList = this.get<[enterpriceId?: string[] | null, ...Page], Items<BankCard>>(
    'GetBankCardList',
    list('Condition.EnterpriceId'),
    ...page,
  );
  /**
   * The id goes as a named parameter through `postQuery`, not in a body object.
   */
  deleteBankCard = this.postQuery<[id?: string], boolean>('DeleteBankCard', nonNull('Id'));
  getPaymentList = this.get<[date?: string | null, tradeType?: BalanceTradeTypeEnum, ...Page], Ledger>(
    'GetPaymentList',
    optional('Condition.Date'),
    nonNull('Condition.TradeType'),
    ...page,
  );
  /**
   * This is the call and not an amount. The number is in the field of the same name in its answer:
   * `(await proxy.balance()).balance`.
   */
  balance = this.get<[], Balance>('Balance');

  /**
   * Null is an expected answer, so check for it. The type `object` offers no fields to read, which
   * leaves callers only the test whether something came back.
   */
  getWalletInfo = this.get<
    [
      enterpriseId?: string,
      payWay?: SettleAccountPayWayEnum,
      belong?: string | null,
      settleAccountType?: SettleTypeEnum,
    ],
    object | null
  >(
    'GetWalletInfo',
    nonNull('EnterpriseId'),
    nonNull('PayWay'),
    optional('Belong'),
    nonNull('SettleAccountType'),
  );

  getWithdrawResult = this.get<[tradeId?: string], WithdrawResult>('GetWithdrawResult', nonNull('tradeId'));
  getRechargeResult = this.get<[tradeId?: string], RechargeResult>('GetRechargeResult', nonNull('tradeId'));
  hasWallet = this.get<[enterpriseId?: string], boolean>('HasWallet', nonNull('enterpriseId'));
  /**
   * The key has a small `b` after the dot, unlike the other `Condition` keys of this class.
   */
  getOrgList = this.get<[branchName?: string | null, ...Page], Items<BankBranch>>(
    'GetOrgList',
    optional('Condition.branchName'),
    ...page,
  );
  getBankReceiptFile = this.unanswered.get<[bankTradeNo?: string | null]>(
    'GetBankReceiptFile',
    optional('bankTradeNo'),
  );
  c_PreBindCard = this.post<unknown>('C_PreBindCard');
  updateBankCard = this.post<UpdateBankCardInput, boolean>('UpdateBankCard');
  /**
   * `Condition` is the whole key here, with no field name after it.
   */
  getMyWalletList = this.get<[condition?: string, ...Page], Items<MyWallet>>(
    'GetMyWalletList',
    nonNull('Condition'),
    ...page,
  );
  /**
   * Returns the same shape as `balance`, but for the wallet that `belong` selects.
   */
  getBalanceByBelong = this.get<[belong?: string | null], Balance>('GetBalanceByBelong', optional('belong'));
  getProvCodeList = this.get<[], BankProvince[]>('GetProvCodeList');
}
