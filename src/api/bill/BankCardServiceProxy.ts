import { ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class BankCardServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/BankCard';

  getPayTypes = this.get<[], Untyped>('GetPayTypes');
}
