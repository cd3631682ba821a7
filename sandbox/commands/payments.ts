import { topUp } from '../world/oilCards';
import type { Waybill } from '../world/Records';
import { adjust, payAsPlatform, payInvoice, refuseAsPlatform, settleWithCarrier } from '../world/settlement';
import { WALLET_PASSWORD } from '../world/stories/sampleWorld';
import type { World } from '../world/World';
import { openWallet } from '../world/wallet';
import { type Command, enterpriseNamed, take } from './Command';

const withWaybill =
  <Input>(deed: (world: World, waybill: Waybill, input: Input) => unknown): Command =>
  ({ world }, input: Input & { waybill?: string }) =>
    take(world.waybills.all(), input.waybill, waybill => deed(world, waybill, input));

const withMoney =
  (deed: typeof topUp): Command =>
  (platform, { phone, money }: { phone: string; money: number }) =>
    deed(platform.world, enterpriseNamed(platform, phone).id, money);

/** The platform's actions with money. */
export const payments: Record<string, Command> = {
  pay: withWaybill(payAsPlatform),
  refusePay: withWaybill(refuseAsPlatform),
  adjust: withWaybill(adjust),
  settle: withWaybill(settleWithCarrier),
  topUp: withMoney(topUp),
  invoice: withMoney(payInvoice),
  /** For banks whose wallets cannot be opened in the app. */
  openWallet: (platform, { phone }: { phone: string }) =>
    openWallet(platform.world, enterpriseNamed(platform, phone).id, { password: WALLET_PASSWORD }),
};
