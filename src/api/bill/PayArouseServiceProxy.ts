import { ServiceProxyBase } from '../ServiceProxyBase';

export class PayArouseServiceProxy extends ServiceProxyBase {
  protected readonly root = '/';
  protected readonly service = 'Bill/PayArouse';

  hasAppWallet = this.get<[], boolean>('HasAppWallet');
}
