import { makeAutoObservable, reaction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { mustExist } from '../../api/mustExist';
import { PayCenter } from '../../api/PayCenter';
import type { OpenWalletInput, WalletAnswer } from '../../api/payCenter/WalletServiceProxy';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { PayCenterRouter } from './PayCenterRouter';

/** Whether the user's enterprise has a wallet, and its balance. */
class Pay {
  /** These fields are undefined until they are loaded. */
  walletOpenSuccess?: boolean = undefined;
  payBalance?: number = undefined;
  drowMoney?: number = undefined;
  /** The wallet that is open, if the enterprise has several. */
  belong?: string = undefined;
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

  get isOpenPay() {
    return SysConfigUtils.isOpenWallet;
  }

  get getWalletOpenStatusInfo() {
    return PayCenterRouter.getWalletOpenStatusInfo(this.walletOpenSuccess);
  }

  getMyBankEx() {
    PayCenterRouter.catView();
  }

  /** True also if the platform has no wallets. */
  get isBalanceKnown() {
    return !this.isOpenPay || this.balances.isUpToDate;
  }

  /** Loading has failed, and there is no earlier balance to show. */
  get isBalanceMissing() {
    return this.payBalance === undefined && !!this.balances.failure;
  }

  async refreshBalance() {
    if (!this.isOpenPay || !AccountSession.isLogin) return;
    // The wallet may have been opened on a computer.
    if (this.walletOpenSuccess === false) this.getHasWallet();
    await this.getBalance();
  }

  refresh() {
    this.getMyBankEx();
    this.getBalance();
    this.getHasWallet();
  }

  /** Sets the open wallet. Without `belong` it is the default wallet again. */
  showWallet(belong?: string, balance?: number) {
    if (belong !== this.belong) {
      this.payBalance = balance;
      this.drowMoney = undefined;
    }
    this.belong = belong;
    return this.getBalance();
  }

  getBalance() {
    const wallet = PayCenter.getWalletService();
    const balance = this.belong ? wallet.getBalanceByBelong(this.belong) : wallet.balance();
    return this.balances.take(mustExist(balance), answer => {
      this.payBalance = answer.balance ?? 0;
      this.drowMoney = answer.drowMoney ?? 0;
    });
  }

  /** A user without an enterprise has no wallet. Without `accountId`, the user's data is not loaded yet. */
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

  /** Sends the form that opens a wallet. `onOpened` refreshes the page that opened the form. */
  openWallet(input: OpenWalletInput, text = '开户成功！', onOpened?: () => void): DealData<WalletAnswer> {
    return {
      requestPromise: () => PayCenter.getWalletService().open(input),
      dealResponse: ({ isOK, message }) => {
        this.getHasWallet();
        if (!isOK) return Toast.fail(message || '开户失败，请稍后再试');
        Toast.show(text);
        onOpened?.();
      },
      leadOn: ({ isOK }) => isOK && Router.pop(),
    };
  }

  /** At the end of the session. */
  clearPay() {
    this.balances.forget();
    this.openings.forget();
    this.payBalance = undefined;
    this.drowMoney = undefined;
    this.belong = undefined;
    this.walletOpenSuccess = undefined;
  }
}

export const PayStore = new Pay();
