import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { PayCenter } from '../../api/PayCenter';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { LoginStore } from '../account/LoginStore';
import { PayCenterRouter } from './PayCenterRouter';

/** The wallet of the user's enterprise in short: whether it exists, and what is in it. */
class Pay {
  walletOpenSuccess = false;
  payBalance = 0;
  drowMoney = 0;
  private readonly balances = new LatestAnswer();
  private readonly openings = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'balances' | 'openings'>(
      this,
      { balances: false, openings: false },
      { autoBind: true },
    );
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

  refreshBalance() {
    if (this.isOpenPay && ApiTokenService.getToken()) this.getBalance();
  }

  refresh() {
    this.getMyBankEx();
    this.getBalance();
    this.getHasWallet();
  }

  async getBalance() {
    const isCurrent = this.balances.ask();
    const answer = await PayCenter.getWalletService()
      .balance()
      .catch(() => undefined);
    if (!answer || !isCurrent()) return;
    runInAction(() => {
      this.payBalance = answer.balance ?? 0;
      this.drowMoney = answer.drowMoney ?? 0;
    });
  }

  async getHasWallet() {
    const { enterpriseId } = LoginStore.userInfo;
    if (!enterpriseId) return;
    const isCurrent = this.openings.ask();
    const hasWallet = await PayCenter.getWalletService()
      .hasWallet(enterpriseId)
      .catch(() => undefined);
    if (hasWallet === undefined || !isCurrent()) return;
    runInAction(() => {
      this.walletOpenSuccess = hasWallet;
    });
  }

  /** Forgets the wallet of the last user, and what is still being asked about it. */
  clearPay() {
    this.balances.forget();
    this.openings.forget();
    PayCenterRouter.forgetViews();
    this.payBalance = 0;
    this.drowMoney = 0;
    this.walletOpenSuccess = false;
  }
}

export const PayStore = new Pay();
