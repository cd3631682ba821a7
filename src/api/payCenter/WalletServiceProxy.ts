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

/** What a wallet holds, and how much of it can be taken out. */
export interface Balance {
  balance: number;
  drowMoney: number;
}

/** The message says why it was refused. */
export interface WalletAnswer {
  isOK: boolean;
  message?: string;
}

/** Every bank asks for fields of its own. */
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

/** Pay passwords travel as MD5 digests. A first one is sent as both. */
export interface SetPayPasswordInput {
  oldPayPassword: string;
  newPayPassword: string;
  belong?: string;
}

export interface ResetPayPasswordInput {
  newPayPassword: string;
  verifyCode: string;
  phoneNumber: string;
  belong?: string;
}

export interface BankCard {
  id: string;
  /** "添加银行卡" is no card, but the way to a new one. */
  name?: string;
  bankName: string;
  /** The bank's code, which leads to its icon. */
  bankIcon: string;
  cardNumber: string;
  holderName: string;
  pubCardType: PubCardTypeEnum | null;
  pubCardType_Text: string;
  bankCardType_Text: string;
  auditStatus: AuditStatusEnum;
  /** Only banks whose cards can be edited give the rest. */
  bankPhone?: string;
  openedBankNodeCode?: string;
  certificateNo?: string;
  provName?: string;
  provCode?: string;
  bankCode?: string;
}

/** A card of an enterprise, or of a person. */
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
  openedBankNodeCode: string;
  holderName: string;
  certificateNo: string;
  phoneNumber?: string;
  provinceCode?: string;
}

/** A movement of money in the wallet. */
export interface LedgerEntry {
  id: string;
  dataSourceType: DataSourceTypeEnum;
  tradeType: BalanceTradeTypeEnum;
  transactionStatus: ETransactionStatus;
  transactionStatus_Text: string;
  payerName: string;
  receiverName: string;
  dataSourceTitle: string;
  /** The payment whose bills can be listed. */
  dataSourceId: string | null;
  outTradeNo: string;
  createTime: string;
  createTime_str: string;
  /** Shown as it comes. */
  tradeMoney: number | string;
}

export interface Ledger {
  items: LedgerEntry[];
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
  /** Empty until an account is bound to it. */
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
  withdraw = this.post<WithdrawInput, WalletAnswer & { belongId: string }>('Withdraw');
  setPayPassword = this.post<SetPayPasswordInput, boolean>('SetPayPassword');
  resetPayPassword = this.post<ResetPayPasswordInput, boolean>('ResetPayPassword');
  validPayPassword = this.post<{ payPassword: string; belong?: string }, boolean>('ValidPayPassword');
  addBankCard = this.post<AddBankCardInput, { isSuccess: boolean; needSetPassword: boolean }>('AddBankCard');
  getBankCardList = this.get<[enterpriceId?: string[] | null, ...Page], Items<BankCard>>(
    'GetBankCardList',
    list('Condition.EnterpriceId'),
    ...page,
  );
  deleteBankCard = this.postQuery<[id?: string], boolean>('DeleteBankCard', nonNull('Id'));
  getPaymentList = this.get<[date?: string | null, tradeType?: BalanceTradeTypeEnum, ...Page], Ledger>(
    'GetPaymentList',
    optional('Condition.Date'),
    nonNull('Condition.TradeType'),
    ...page,
  );
  balance = this.get<[], Balance>('Balance');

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
  getMyWalletList = this.get<[condition?: string, ...Page], Items<MyWallet>>(
    'GetMyWalletList',
    nonNull('Condition'),
    ...page,
  );
  getBalanceByBelong = this.get<[belong?: string | null], Balance>('GetBalanceByBelong', optional('belong'));
  getProvCodeList = this.get<[], BankProvince[]>('GetProvCodeList');
}
