import type { PayType } from '../../../src/api/bill/BankCardServiceProxy';
import type { DriverProceeds } from '../../../src/api/bill/PayServiceProxy';
import type { SettleAccountPayWayEnum } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { openOilCard } from '../../world/oilCards';
import { found } from '../../world/Refusal';
import { proceedsOf, receiversOf } from '../../world/settlement';

export const Wallet: Service = {
  get: {
    /** The account of a driver for a way of paying, if there is one. */
    GetWalletInfo: ({
      world,
      input: { EnterpriseId, PayWay = 'balance' },
    }: Call<{ EnterpriseId: string; PayWay?: SettleAccountPayWayEnum }>) =>
      receiversOf(world, EnterpriseId, PayWay).find(account => account.isBelongtoDriver) ?? null,
  },
};

export const Pay: Service = {
  get: {
    GetDriverProceedsStatistic: ({ world, input }: Call<{ DriverId: string }>): DriverProceeds => ({
      walletAmount: proceedsOf(world, input.DriverId, 'balance'),
      offonlineAmount: proceedsOf(world, input.DriverId, 'offonline'),
      oilcardAmount: proceedsOf(world, input.DriverId, 'oilcard'),
    }),
  },
};

export const BankCard: Service = {
  get: {
    GetPayTypes: (): PayType[] =>
      ['现金', '银行转账', '微信', '支付宝'].map((label, at) => ({ label, value: String(at + 1) })),
  },
};

export const OilCard: Service = {
  post: {
    CreateDriverOilCard({ world, input }: Call<{ driverId: string }>) {
      openOilCard(world, found(world.drivers.get(input.driverId)).id);
    },
  },
};
