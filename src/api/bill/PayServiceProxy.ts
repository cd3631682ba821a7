import { nonNull, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class PayServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Pay';

  getDefaultReceiverWalletData = this.get<[settleAccountType?: string, payWay?: string, receiverId?: string]>(
    'GetDefaultReceiverWalletData',
    nonNull('SettleAccountType'),
    nonNull('PayWay'),
    nonNull('ReceiverId'),
  );
  getDriverProceedsStatistic = this.get<[driverId?: string], Untyped>(
    'GetDriverProceedsStatistic',
    nonNull('DriverId'),
  );
}
