import type { Service } from '../../Service';
import { OilCard } from './OilCard';
import { Wallet } from './Wallet';
import { WalletView } from './WalletView';

export const payServices: Record<string, Service> = {
  'Bill/OilCard': OilCard,
  'PayCenter/Wallet': Wallet,
  'PayCenter/WalletView': WalletView,
};
