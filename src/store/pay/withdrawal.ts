import { PayCenter } from '../../api/PayCenter';
import { Validator } from '../../model/checks/Validator';
import { Router } from '../../platform/Router';
import { type Direction, isAmount } from './BankTransfer';
import { PayStore } from './PayStore';

export const withdrawal: Direction = {
  tradeType: 'withdraw',
  name: '提现',
  loading: '加载中...',
  failure: '提现失败，请稍后再试',

  faultOf(money) {
    const { drowMoney } = PayStore;
    if (!money) return '';
    if (!Validator.numTwo(money)) return '提现金额最多2位小数';
    if (money === String(drowMoney)) return '';
    if (!isAmount(money)) return '金额格式输入有误，请重新输入';
    return drowMoney !== undefined && Number(money) > drowMoney ? '提现金额超过可提现金额，请重新输入' : '';
  },

  request: ({ card, money }, password) =>
    PayCenter.getWalletService().withdraw({
      bank: card.bankName,
      payee: card.holderName,
      cardNo: card.cardNumber,
      money: Number(money),
      password,
    }),

  success: ({ message, belongId }) => (belongId ? '' : message || '提现已提交'),

  open: (_, { message, belongId }) =>
    belongId && Router.push('BalanceCashDetail', { orderNumber: belongId, fromCash: true, notice: message }),
};
