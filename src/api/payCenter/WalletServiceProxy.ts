import {
  list,
  nonNull,
  optional,
  type Page,
  page,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class WalletServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/Wallet';

  open = this.post<Untyped, Untyped>('Open');
  recharge = this.post<Untyped, Untyped>('Recharge');
  withdraw = this.post<Untyped, Untyped>('Withdraw');
  setPayPassword = this.post<Untyped, Untyped>('SetPayPassword');
  resetPayPassword = this.post<Untyped, Untyped>('ResetPayPassword');
  validPayPassword = this.post<Untyped, Untyped>('ValidPayPassword');
  addBankCard = this.post<Untyped, Untyped>('AddBankCard');
  getBankCardList = this.get<[enterpriceId?: string[] | null, ...Page], Untyped>(
    'GetBankCardList',
    list('Condition.EnterpriceId'),
    ...page,
  );
  deleteBankCard = this.postQuery<[id?: string], Untyped>('DeleteBankCard', nonNull('Id'));
  getPaymentList = this.get<[date?: string | null, tradeType?: string, ...Page], Untyped>(
    'GetPaymentList',
    optional('Condition.Date'),
    nonNull('Condition.TradeType'),
    ...page,
  );
  balance = this.get<[], { balance?: number; drowMoney?: number }>('Balance');
  getWalletInfo = this.get<
    [enterpriseId?: string, payWay?: string, belong?: string | null, settleAccountType?: string],
    Untyped
  >(
    'GetWalletInfo',
    nonNull('EnterpriseId'),
    nonNull('PayWay'),
    optional('Belong'),
    nonNull('SettleAccountType'),
  );
  getWithdrawResult = this.get<[tradeId?: string], Untyped>('GetWithdrawResult', nonNull('tradeId'));
  getRechargeResult = this.get<[tradeId?: string], Untyped>('GetRechargeResult', nonNull('tradeId'));
  hasWallet = this.get<[enterpriseId?: string], boolean>('HasWallet', nonNull('enterpriseId'));
  getOrgList = this.get<[branchName?: string | null, ...Page], Untyped>(
    'GetOrgList',
    optional('Condition.branchName'),
    ...page,
  );
  getBankReceiptFile = this.unanswered.get<[bankTradeNo?: string | null]>(
    'GetBankReceiptFile',
    optional('bankTradeNo'),
  );
  c_PreBindCard = this.post<Untyped>('C_PreBindCard');
  updateBankCard = this.post<Untyped, Untyped>('UpdateBankCard');
  getMyWalletList = this.get<[condition?: string, ...Page], Untyped>(
    'GetMyWalletList',
    nonNull('Condition'),
    ...page,
  );
  getBalanceByBelong = this.get<[belong?: string | null], Untyped>('GetBalanceByBelong', optional('belong'));
  getProvCodeList = this.get<[], Untyped>('GetProvCodeList');
}
