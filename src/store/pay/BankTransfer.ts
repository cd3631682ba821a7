import dayjs from 'dayjs';
import { makeAutoObservable, observableRef } from 'mobx';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard, WalletAnswer } from '../../api/payCenter/WalletServiceProxy';
import type { ETransactionStatus } from '../../enums/SharedEnums';
import type { DealData, Once } from '../../model/actions/DealData';
import { Validator } from '../../model/checks/Validator';
import { named } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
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
  /** Said on its screen when it was taken; empty where the next screen says so. */
  success: (answer: TransferAnswer) => string;
  /** Shows what becomes of it. */
  open: (transfer: Transfer, answer: TransferAnswer) => void;
}

/** How many months are looked through, as the phone's month need not be the platform's. */
const MONTHS = [1, 0, -1];

/** The newest order of the ledger that the bank has not refused, in words. */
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
    const { card } = this;
    const trouble = card && (cardTroubles[card.auditStatus] ?? (card.cardNumber ? '' : '缺少卡号'));
    return trouble ? `该银行卡${trouble}，不能使用` : this.direction.faultOf(this.money);
  }
  get isReady() {
    return Number(this.money) > 0 && !this.fault;
  }
  /** The buttons for one direction are locked together. */
  get subject() {
    return `wallet/${LoginStore.userInfo.enterpriseId}/${this.direction.tradeType}`;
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

  once(): Once {
    const { direction, money } = this;
    return { name: `${direction.name}${money}元`, newest: () => newestOf(direction) };
  }

  /** Sends the transfer with the digest of the pay password. */
  submit(password: string): DealData<TransferAnswer> | undefined {
    const { card, money = '' } = this;
    const { name, loading, failure, request, success, open } = this.direction;
    if (!card) return;
    const here = Router.here();
    const transfer = { card, money };
    const isUnchanged = () => card === this.card && money === this.money;
    Toast.loading(loading);
    return {
      requestPromise: () => request(transfer, password),
      dealResponse(answer) {
        Toast.hideLoading();
        PayStore.getBalance();
        if (!answer.isOK) Toast.info(answer.message || failure);
        else Toast.info(here.isOnTop() && isUnchanged() ? success(answer) : `${name}${money}元已提交`);
      },
      leadOn: answer => answer.isOK && isUnchanged() && open(transfer, answer),
    };
  }
}
