import dayjs from 'dayjs';
import { makeAutoObservable, observableRef } from 'mobx';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard, WalletAnswer } from '../../api/payCenter/WalletServiceProxy';
import type { ETransactionStatus } from '../../enums/SharedEnums';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData, Once } from '../../model/actions/DealData';
import { Validator } from '../../model/checks/Validator';
import { named } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { cardTroubles } from './cardTroubles';
import { PayStore } from './PayStore';

interface TransferAnswer extends WalletAnswer {
  /** The order number. Without it, the order has no page. */
  belongId?: string;
  transactionStatus?: ETransactionStatus;
}

interface Transfer {
  card: BankCard;
  /** As the user typed it. */
  money: string;
}

/** The differences between a withdrawal and a recharge. */
export interface Direction {
  tradeType: 'withdraw' | 'recharge';
  name: string;
  loading: string;
  /** Shown if the bank gives no reason. */
  failure: string;
  faultOf: (money?: string) => string;
  request: (transfer: Transfer, password: string) => Promise<TransferAnswer>;
  /** The toast after a success. Empty if the next page shows the success. */
  success: (answer: TransferAnswer) => string;
  /** Opens the page that shows the progress of the transfer. */
  open: (transfer: Transfer, answer: TransferAnswer) => void;
}

/** The ledger is read by month. The clock of the phone may be wrong, so the months before and after are read too. */
const MONTHS = [1, 0, -1];

/** The newest transfer that the bank has not refused, as a text for the user. */
async function newestOf({ tradeType, name }: Direction) {
  const ledgers = await Promise.all(
    MONTHS.map(distance => {
      const month = dayjs().startOf('month').add(distance, 'month').format('YYYY-M');
      return PayCenter.getWalletService().getPaymentList(month, tradeType, 0, 20);
    }),
  );
  const order = ledgers
    .flatMap(({ items }) => items ?? [])
    .find(({ transactionStatus }) => transactionStatus !== '失败');
  return (
    order &&
    named(
      `${order.createTime_str ?? ''}${name}${Math.abs(Number(order.tradeMoney))}元`,
      order.transactionStatus_Text,
    )
  );
}

export const isAmount = (text: string) =>
  Number(text) > 0 &&
  (text.includes('.') ? Validator.decimalEffective(text) : Validator.numberEffective(text));

/** A withdrawal or a recharge: moves money between the wallet and a bank card. */
export class BankTransfer {
  card?: BankCard;
  /** As the user typed it. */
  money?: string = undefined;

  constructor(
    private readonly direction: Direction,
    [card]: BankCard[],
  ) {
    this.card = card;
    makeAutoObservable<this, 'direction'>(
      this,
      { card: observableRef, direction: false },
      { autoBind: true },
    );
  }

  /** The error of the card, otherwise the error of the amount. */
  get fault() {
    const { card, subject } = this;
    // The balance is already lower when the answer to a withdrawal comes.
    if (ActionLocks.isLocked(subject)) return '';
    const trouble = card && (cardTroubles[card.auditStatus] ?? (card.cardNumber ? '' : '缺少卡号'));
    return trouble ? `该银行卡${trouble}，不能使用` : this.direction.faultOf(this.money);
  }
  get isReady() {
    return Number(this.money) > 0 && !this.fault;
  }
  /** All buttons for withdrawals share one lock, and so do all buttons for recharges. */
  get subject() {
    return `wallet/${LoginStore.userInfo.enterpriseId}/${this.direction.tradeType}`;
  }

  setCard(card?: BankCard) {
    this.card = card;
  }
  /** The user may have bound his first card on another page. */
  async findCard() {
    if (this.card) return;
    const { items } = await PayCenter.getWalletService().getBankCardList(undefined, 0, 1);
    this.setCard(items[0]);
  }
  /** A card that could not be used may have been audited since. */
  async renewCard() {
    const { card } = this;
    if (!card || !cardTroubles[card.auditStatus]) return;
    const cards = PayCenter.getWalletService().getBankCardList(undefined, 0, 1000);
    const now = (await cards.catch(() => undefined))?.items.find(({ id }) => id === card.id);
    if (now && this.card === card) this.setCard(now);
  }
  setMoney(money: string) {
    this.money = money;
  }

  once(): Once {
    const { direction, money } = this;
    return { name: `${direction.name}${money}元`, newest: () => newestOf(direction) };
  }

  /** `password` is the digest of the pay password. */
  submit(password: string): DealData<TransferAnswer> | undefined {
    const { card, money = '' } = this;
    const { name, loading, failure, request, success, open } = this.direction;
    if (!card) return;
    const here = Router.here();
    const transfer = { card, money };
    Toast.loading(loading);
    return {
      requestPromise: () => request(transfer, password),
      dealResponse: answer => {
        Toast.hideLoading();
        PayStore.getBalance();
        if (!answer.isOK) Toast.info(answer.message || failure);
        else Toast.info(here.isOnTop() && money === this.money ? success(answer) : `${name}${money}元已提交`);
      },
      leadOn: answer => answer.isOK && open(transfer, answer),
    };
  }
}
