import { Router } from '../../../platform/Router';
import { PayStore } from '../../../store/pay/PayStore';

/** After a transfer: back to the wallet, which shows its new balance. */
export function returnToWallet() {
  PayStore.getBalance();
  Router.popTo('MineWallet');
}
