import { Router } from '../../../platform/Router';
import { PayStore } from '../../../store/pay/PayStore';

/** Ends a way on which money has moved. */
export function returnToWallet() {
  PayStore.getBalance();
  Router.popTo('MineWallet');
}
