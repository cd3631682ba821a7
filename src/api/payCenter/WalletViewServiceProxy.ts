import type { EViewType, EWalletChannel } from '../../model/enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

/** How the enterprise's wallet channel serves a step of the pay center. */
export interface WalletView {
  walletChannel: EWalletChannel;
  viewType: EViewType;
  /** A web address, the text of a page, or the step that the app itself draws. */
  content: string;
}

export class WalletViewServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/WalletView';

  getView = this.get<[payCenterViewNode?: string], WalletView>('GetView', nonNull('payCenterViewNode'));
}
