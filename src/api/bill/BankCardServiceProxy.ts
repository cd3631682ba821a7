import { ServiceProxyBase } from '../ServiceProxyBase';

/** A way to pay without the platform, such as cash. */
export interface PayType {
  label: string;
  value: string;
}

export class BankCardServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/BankCard';

  getPayTypes = this.get<[], PayType[]>('GetPayTypes');
}
