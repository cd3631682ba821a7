/*
 * Gathers the payment services into one record, in which each service stands under its key. A
 * service that is not entered here is not part of the record.
 */
import type { Service } from '../../Service';
import { Enterprise } from './Enterprise';
import { OilCard } from './OilCard';
import { PayArouse } from './PayArouse';
import { SettleAccount } from './SettleAccount';
import { Wallet } from './Wallet';
import { WalletView } from './WalletView';

export const payServices: Record<string, Service> = {
  '/Bill/PayArouse': PayArouse,
  'Auth/Enterprise': Enterprise,
  'Bill/OilCard': OilCard,
  'Bill/SettleAccount': SettleAccount,
  'PayCenter/Wallet': Wallet,
  'PayCenter/WalletView': WalletView,
};
