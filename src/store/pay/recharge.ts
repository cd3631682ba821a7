import { PayCenter } from '../../api/PayCenter';
import { Router } from '../../platform/Router';
import { type Direction, isAmount } from './BankTransfer';

export const recharge: Direction = {
  tradeType: 'recharge',
  name: '充值',
  loading: '加载种...',
  failure: '银行系统繁忙，请稍后再试',

  faultOf: money => (money === undefined || isAmount(money) ? '' : '金额格式有误,请重新输入'),

  request: ({ card, money }, password) =>
    PayCenter.getWalletService().recharge({
      payChannel: '银行卡',
      bank: card.bankName,
      cardNo: card.cardNumber,
      money,
      password,
      holderName: card.holderName,
    }),

  success: ({ message }) => message || '充值成功',

  open: ({ card, money }, { transactionStatus = '待处理' }) =>
    Router.push('BalanceChargeResult', {
      chargeMoney: money,
      bankName: card.bankName,
      bankNumber: card.cardNumber,
      chargeStatus: transactionStatus,
      isShowButton: true,
    }),
};
