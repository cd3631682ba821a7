/*
 * Asks the server about a bank card by its number, without a typed answer.
 */
import { optional, ServiceProxyBase } from '../ServiceProxyBase';

export class BankLogoServiceProxy extends ServiceProxyBase {
  protected readonly service = 'PayCenter/BankLogo';

  getCardInfo = this.get<[cardNumber?: string | null]>('GetCardInfo', optional('CardNumber'));
}
