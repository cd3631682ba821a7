import { getServiceProxy } from './getServiceProxy';
import { BankLogoServiceProxy } from './payCenter/BankLogoServiceProxy';
import { WalletServiceProxy } from './payCenter/WalletServiceProxy';
import { WalletViewServiceProxy } from './payCenter/WalletViewServiceProxy';

export const PayCenter = {
  getWalletService: getServiceProxy(WalletServiceProxy),
  getWalletViewService: getServiceProxy(WalletViewServiceProxy),
  getBankLogoService: getServiceProxy(BankLogoServiceProxy),
};
