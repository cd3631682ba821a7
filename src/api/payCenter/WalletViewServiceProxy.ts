import type { EPayCenterViewNode, EViewType, EWalletChannel } from '../../enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

/** The wallet's bank, and the page to open: a page of the app, a web address or a form in HTML. */
export interface WalletView {
  walletChannel: EWalletChannel;
  viewType: EViewType;
  content: string;
}

export class WalletViewServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/WalletView';

  getView = this.get<[payCenterViewNode?: EPayCenterViewNode], WalletView>(
    'GetView',
    nonNull('payCenterViewNode'),
  );
}
