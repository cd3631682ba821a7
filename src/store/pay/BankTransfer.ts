import { makeAutoObservable, observableRef } from 'mobx';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard, LedgerEntry, WalletAnswer } from '../../api/payCenter/WalletServiceProxy';
import type { ETransactionStatus } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { Validator } from '../../model/checks/Validator';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { cardTroubles } from './cardTroubles';
import { PayStore } from './PayStore';

interface TransferAnswer extends WalletAnswer {
  /** The order, where it can be looked at. */
  belongId?: string;
  transactionStatus?: ETransactionStatus;
}

interface Transfer {
  card: BankCard;
  /** As it was typed. */
  money: string;
}

/** What differs between money that goes out and money that comes in. */
export interface Direction {
  tradeType: 'withdraw' | 'recharge';
  name: string;
  loading: string;
  /** Said where the bank gives no reason. */
  failure: string;
  faultOf: (money?: string) => string;
  request: (transfer: Transfer, password: string) => Promise<TransferAnswer>;
  /** Says that it was taken: on its screen, or to who has left that. */
  say: (transfer: Transfer, answer: TransferAnswer, isLeft: boolean) => void;
  /** Shows what becomes of it. */
  open: (transfer: Transfer, answer: TransferAnswer) => void;
}

/** The last transfers, with what the ledger held before them: where an answer was lost, a new order may be theirs. */
const sent: Partial<Record<Direction['tradeType'], Transfer & { month: string; orders: string[] }>> = {};
AccountSession.onEnd(() => {
  sent.withdraw = undefined;
  sent.recharge = undefined;
});

const thisMonth = () => {
  const now = new Date();
  return `${now.getFullYear()}-${now.getMonth() + 1}`;
};

/** The newest orders of a month. */
const ordersOf = async (tradeType: Direction['tradeType'], month: string) =>
  (await PayCenter.getWalletService().getPaymentList(month, tradeType, 0, 20)).items ?? [];

/** Whether a typed text is an amount of money, in whole cents. */
export const isAmount = (text: string) =>
  Number(text) > 0 &&
  (text.includes('.') ? Validator.decimalEffective(text) : Validator.numberEffective(text));

/** Money between the wallet and a bank card of its owner, as long as its screen is open. */
export class BankTransfer {
  card?: BankCard;
  /** As it is typed; nothing until then. */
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

  /** What is wrong with the card, or else with the amount. */
  get fault() {
    const trouble = this.card && cardTroubles[this.card.auditStatus];
    return trouble ? `该银行卡${trouble}，不能使用` : this.direction.faultOf(this.money);
  }
  get isReady() {
    return Number(this.money) > 0 && !this.fault;
  }
  /** The buttons for one direction are locked together. */
  get subject() {
    return `wallet/${this.direction.tradeType}`;
  }

  setCard(card?: BankCard) {
    this.card = card;
  }
  /** Takes a first card that was bound meanwhile. */
  async findCard() {
    if (this.card) return;
    const { items } = await PayCenter.getWalletService().getBankCardList(undefined, 0, 1);
    this.setCard(items[0]);
  }
  setMoney(money: string) {
    this.money = money;
  }

  /** After a transfer of which no answer tells, a new order over the same sum may be that one, or a colleague's. */
  seen(isDoubtful: boolean): Seen<LedgerEntry[]> | undefined {
    const { tradeType, name } = this.direction;
    const last = sent[tradeType];
    if (!isDoubtful || !last) return;
    return {
      record: [],
      async read() {
        const months = [...new Set([last.month, thisMonth()])];
        const orders = (await Promise.all(months.map(month => ordersOf(tradeType, month)))).flat();
        return orders.filter(
          ({ id, tradeMoney }) =>
            !last.orders.includes(id) && Math.abs(Number(tradeMoney)) === Number(last.money),
        );
      },
      differs: () => ({ content: `刚刚已${name}${last.money}元，是否再${name}${this.money}元？` }),
    };
  }

  /** Sends the transfer with the digest of the pay password. */
  async submit(password: string): Promise<DealData<TransferAnswer> | undefined> {
    const { card, money = '' } = this;
    const { tradeType, loading, failure, request, say, open } = this.direction;
    if (!card) return;
    const here = Router.here();
    const transfer = { card, money };
    Toast.loading(loading);
    const month = thisMonth();
    const orders = (await ordersOf(tradeType, month)).map(({ id }) => id);
    return {
      requestPromise() {
        sent[tradeType] = { ...transfer, month, orders };
        return request(transfer, password);
      },
      dealResponse(answer) {
        Toast.hideLoading();
        PayStore.getBalance();
        if (answer.isOK) say(transfer, answer, !here.isOnTop());
        else Toast.info(answer.message || failure);
      },
      leadOn: answer => answer.isOK && open(transfer, answer),
    };
  }
}
