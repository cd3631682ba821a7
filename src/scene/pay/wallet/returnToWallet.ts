import { Router } from '../../../platform/Router';
import { PayStore } from '../../../store/pay/PayStore';

/** After a transfer, the wallet must show its new balance. */
export function returnToWallet() {
  PayStore.getBalance();
  Router.popTo('MineWallet');
}
