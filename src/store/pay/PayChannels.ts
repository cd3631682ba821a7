import { EWalletChannel } from '../../enums/SharedEnums';

/** Features that a wallet channel may not have. */
export type JurisdictionNode = 'supportWallet' | 'supportPrePay' | 'withdrawal' | 'showBalance';

interface PayChannel {
  /** The company that keeps the money, as shown to users. */
  provider: string;
  walletTitle?: string;
  home: 'MineWallet' | 'WalletInfo';
  /** The scene that opens a wallet. Without it, the wallet is opened outside of the app. */
  opening?: 'OpenWalletPF' | 'OpenWalletWS' | 'OpenWalletZX' | 'OpenWalletNX';
  off?: JurisdictionNode[];
  /** Users can bind and unbind bank cards, and recharge the wallet from them. */
  hasOwnCards?: boolean;
  /** Lists of bank cards have a button to add one. */
  addsToLists?: boolean;
  /** The scene in `opening` can also correct a bank card. */
  editsCards?: boolean;
  checksPassword?: boolean;
  refusesSecondLevel?: boolean;
  neverOffersOpening?: boolean;
}

/** The wallet channels and their differences. The app opens nothing for a channel that is not in this table. */
export const payChannels: Partial<Record<EWalletChannel, PayChannel>> = {
  [EWalletChannel.衡舟驿]: {
    provider: '虚拟钱包',
    home: 'MineWallet',
    hasOwnCards: true,
    checksPassword: true,
  },
  [EWalletChannel.宝付]: {
    provider: '上海宝付',
    home: 'MineWallet',
    hasOwnCards: true,
    addsToLists: true,
  },
  [EWalletChannel.浦发]: { provider: '浦发银行', home: 'MineWallet', opening: 'OpenWalletPF' },
  [EWalletChannel.网商]: {
    provider: '浙江网商银行',
    walletTitle: '账户详细',
    home: 'WalletInfo',
    opening: 'OpenWalletWS',
    off: ['withdrawal', 'supportPrePay', 'showBalance'],
    checksPassword: true,
    neverOffersOpening: true,
  },
  [EWalletChannel.中信]: {
    provider: '中信银行',
    home: 'MineWallet',
    opening: 'OpenWalletZX',
    editsCards: true,
    checksPassword: true,
    refusesSecondLevel: true,
  },
  [EWalletChannel.农业银行]: {
    provider: '农业银行',
    home: 'MineWallet',
    opening: 'OpenWalletNX',
    off: ['supportPrePay'],
    editsCards: true,
    checksPassword: true,
    refusesSecondLevel: true,
  },
};
