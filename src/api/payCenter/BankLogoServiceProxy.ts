import { optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class BankLogoServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/BankLogo';

  getCardInfo = this.get<[cardNumber?: string | null], Untyped>('GetCardInfo', optional('CardNumber'));
}
