import type { EPayCenterViewNode, EViewType, EWalletChannel } from '../../enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

/** Which bank keeps the wallet, and what to open: a page of the app, an address or a form in HTML. */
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
