import { makeAutoObservable, reaction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { PayCenter } from '../../api/PayCenter';
import { AccountSession } from '../../model/AccountSession';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { LoginStore } from '../account/LoginStore';
import { PayCenterRouter } from './PayCenterRouter';

/** The wallet of the user's enterprise in short: whether it exists, and what is in it. */
class Pay {
  /** Nothing here is set before it is known. */
  walletOpenSuccess?: boolean = undefined;
  payBalance?: number = undefined;
  drowMoney?: number = undefined;
  private readonly balances = new LatestAnswer();
  private readonly openings = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'balances' | 'openings'>(
      this,
      { balances: false, openings: false },
      { autoBind: true },
    );
    AccountSession.onEnd(this.clearPay);
    reaction(() => this.isOpenPay, this.refreshBalance);
  }

  /** Whether the platform offers wallets. */
  get isOpenPay() {
    return SysConfigUtils.isOpenWallet;
  }

  get getWalletOpenStatusInfo() {
    return PayCenterRouter.getWalletOpenStatusInfo(this.walletOpenSuccess);
  }

  getMyBankEx() {
    PayCenterRouter.catView();
  }

  /** Loaded, or nothing to load. */
  get isBalanceKnown() {
    return !this.isOpenPay || this.balances.isAnswered;
  }

  async refreshBalance() {
    if (this.isOpenPay && AccountSession.isLogin) await this.getBalance();
  }

  refresh() {
    this.getMyBankEx();
    this.getBalance();
    this.getHasWallet();
  }

  getBalance() {
    return this.balances.take(PayCenter.getWalletService().balance(), answer => {
      this.payBalance = answer?.balance ?? 0;
      this.drowMoney = answer?.drowMoney ?? 0;
    });
  }

  /** Who has no enterprise has no wallet; but first it must be known who it is. */
  async getHasWallet() {
    const { accountId, enterpriseId } = LoginStore.userInfo;
    if (!accountId) return;
    const answer = enterpriseId
      ? PayCenter.getWalletService().hasWallet(enterpriseId)
      : Promise.resolve(false);
    await this.openings.take(answer, hasWallet => {
      this.walletOpenSuccess = !!hasWallet;
    });
  }

  /** Forgets the wallet of the last user, and what is still being asked about it. */
  clearPay() {
    this.balances.forget();
    this.openings.forget();
    this.payBalance = undefined;
    this.drowMoney = undefined;
    this.walletOpenSuccess = undefined;
  }
}

export const PayStore = new Pay();
