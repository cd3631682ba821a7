import { nonNull, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class WalletViewServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/WalletView';

  getView = this.get<[payCenterViewNode?: string], Untyped>('GetView', nonNull('payCenterViewNode'));
}
