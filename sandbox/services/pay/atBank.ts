import { randomUUID } from 'node:crypto';
import type { DispatchInput } from '../../../src/api/bill/Dispatch';
import { EPayCenterViewNode } from '../../../src/enums/SharedEnums';
import type { Platform } from '../../Platform';
import type { BankVisit } from '../../pages/bank';
import type { Call } from '../../Service';
import { notFound } from '../../world/Refusal';
import type { World } from '../../world/World';
import { tradeAtBank } from '../../world/wallet';

/** The address of a page of the bank for one visit. */
function visitBank({ bankVisits, pagesUrl }: Platform, visit: BankVisit) {
  const id = randomUUID();
  bankVisits.set(id, visit);
  return `${pagesUrl}/bank/${id}`;
}

/**
 * Pays at once, or on a page of the bank where the money leaves a wallet that one keeps itself. Whatever could not be
 * paid is refused before anybody goes there: a copy of the world tries it first.
 */
export function payAtBank(
  { platform, world }: Call<unknown>,
  isFromWallet: boolean | undefined,
  pay: (world: World) => unknown,
) {
  if (world.settings.wallet.channel !== '宝付' || !isFromWallet) {
    pay(world);
    return {};
  }
  pay(world.copy());
  const visit = { title: '支付', event: 'onPayComplete', run: () => pay(world) };
  return { redirectUrl: visitBank(platform, visit) };
}

/** Whether a dispatch promises its driver money from the sender's wallet. */
export const isFromWallet = ({ truckList: [truck], prePayInfo }: DispatchInput) =>
  truck?.isPrePay && prePayInfo?.payWay === 'balance' && !prePayInfo.isNeedPlatformHelpPay;

/** The page on which the bank does a step of the wallet itself. */
export function bankPageFor({ platform, world, caller }: Call<unknown>, node: EPayCenterViewNode) {
  if (!Object.values(EPayCenterViewNode).includes(node)) throw notFound();
  const trade = (kind: 'recharge' | 'withdraw', event: string): BankVisit => ({
    title: node,
    event,
    asksMoney: true,
    run: money => tradeAtBank(world, caller.enterpriseId, kind, money),
  });
  if (node === '充值') return visitBank(platform, trade('recharge', 'onRechargeSuccess'));
  if (node === '提现') return visitBank(platform, trade('withdraw', 'onWithdrawSuccess'));
  return visitBank(platform, { title: node, event: 'onCloseH5' });
}
