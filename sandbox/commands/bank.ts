import type { Platform } from '../Platform';
import type { Trade } from '../world/Records';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';
import { failTrade, finishTrade, processTrade } from '../world/wallet';
import { take } from './Command';

const deeds: Record<string, (world: World, trade: Trade, reason?: string) => void> = {
  process: (_world, trade) => processTrade(trade),
  finish: finishTrade,
  fail: failTrade,
};

/** The bank finishes or refuses a recharge or a withdrawal. */
export function bank(
  { world }: Platform,
  { do: name, trade, reason }: { do: string; trade?: string; reason?: string },
) {
  const deed = deeds[name];
  if (!deed) throw new Refusal(`The bank cannot ${name}`);
  const trades = world.trades.all().map(each => ({ ...each, billCode: each.outTradeNo }));
  return take(trades, trade, ({ id }) => {
    const found = world.trades.get(id)!;
    deed(world, found, reason);
    // Always sent, as the state of the order changes even if no money moves.
    world.tell({ enterpriseId: world.wallets.get(found.walletId)!.ownerId, event: 'Pay' });
    return found;
  });
}
