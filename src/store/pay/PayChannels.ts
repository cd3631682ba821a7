import { EWalletChannel } from '../../enums/SharedEnums';

/** What a wallet channel may lack. */
export type JurisdictionNode = 'supportWallet' | 'supportPrePay' | 'withdrawal' | 'showBalance';

interface PayChannel {
  /** Who keeps the money, as users are told. */
  provider: string;
  walletTitle?: string;
  home: 'MineWallet' | 'WalletInfo';
  /** The scene that opens a wallet; a channel without one opens it elsewhere. */
  opening?: 'OpenWalletPF' | 'OpenWalletWS' | 'OpenWalletZX' | 'OpenWalletNX';
  off?: JurisdictionNode[];
  /** Users bind their own cards, unbind them and put money in from them. */
  hasOwnCards?: boolean;
  /** Lists of cards offer to add another one. */
  addsToLists?: boolean;
  /** The scene that opens a wallet also corrects its card. */
  editsCards?: boolean;
  /** Payments need the pay password. */
  checksPassword?: boolean;
  refusesSecondLevel?: boolean;
  neverOffersOpening?: boolean;
}

/** All that differs between the firms that keep wallets. A channel that is missing here opens nothing in the app. */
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
