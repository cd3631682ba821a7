import type { SettleAccountPayWayEnum, SettleTypeEnum } from '../../enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

/** The money that a driver got this month, by way of payment. */
export interface DriverProceeds {
  walletAmount: number;
  offonlineAmount: number;
  oilcardAmount: number;
}

export class PayServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Pay';

  getDefaultReceiverWalletData = this.get<
    [settleAccountType?: SettleTypeEnum, payWay?: SettleAccountPayWayEnum, receiverId?: string]
  >('GetDefaultReceiverWalletData', nonNull('SettleAccountType'), nonNull('PayWay'), nonNull('ReceiverId'));
  getDriverProceedsStatistic = this.get<[driverId?: string], DriverProceeds>(
    'GetDriverProceedsStatistic',
    nonNull('DriverId'),
  );
}
