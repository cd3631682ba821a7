/*
 * Shows a payer the accounts and proceeds of a driver, lists the ways to pay, and opens an oil
 * card for a driver. Each handler that takes a driver id sends it through idOfDriver and goes on
 * with the id that comes back, so that one check covers them all.
 */
import type { PayType } from '../../../src/api/bill/BankCardServiceProxy';
import type { DriverProceeds } from '../../../src/api/bill/PayServiceProxy';
import type { SettleAccountPayWayEnum } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { knownDriver } from '../../world/fleet';
import { openOilCard } from '../../world/oilCards';
import { proceedsOf, receiversOf } from '../../world/settlement';

/** Users can only see the accounts of drivers whom they pay. */
const idOfDriver = ({ world, caller }: Call<unknown>, id: string) =>
  knownDriver(world, caller.enterpriseId, id).id;

export const Wallet: Service = {
  get: {
    /** The driver's account for this way of payment, or null. */
    GetWalletInfo(call: Call<{ EnterpriseId: string; PayWay?: SettleAccountPayWayEnum }>) {
      // A request without a way of payment asks about the balance.
      const { EnterpriseId, PayWay = 'balance' } = call.input;
      const accounts = receiversOf(call.world, idOfDriver(call, EnterpriseId), PayWay);
      // The receivers for one driver can include accounts of others, so the first one marked as
      // the driver's own is taken.
      return accounts.find(account => account.isBelongtoDriver) ?? null;
    },
  },
};

export const Pay: Service = {
  get: {
    GetDriverProceedsStatistic(call: Call<{ DriverId: string }>): DriverProceeds {
      // One lookup serves all three sums, which differ only in the way of payment.
      const id = idOfDriver(call, call.input.DriverId);
      return {
        walletAmount: proceedsOf(call.world, id, 'balance'),
        offonlineAmount: proceedsOf(call.world, id, 'offonline'),
        oilcardAmount: proceedsOf(call.world, id, 'oilcard'),
      };
    },
  },
};

export const BankCard: Service = {
  get: {
    // The values are positions from "1" to "4", so a new label belongs at the end. Anywhere else
    // it would shift the values after it.
    GetPayTypes: (): PayType[] =>
      ['现金', '银行转账', '微信', '支付宝'].map((label, at) => ({ label, value: String(at + 1) })),
  },
};

export const OilCard: Service = {
  post: {
    CreateDriverOilCard(call: Call<{ driverId: string }>) {
      openOilCard(call.world, idOfDriver(call, call.input.driverId));
    },
  },
};
