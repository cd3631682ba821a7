/*
 * Opens an oil card for an owner and recharges it from the platform's purse. A recharge needs an
 * opened card and leaves two linked records: a payment and the money move.
 */
import { move, notePayment } from './money';
import { Refusal } from './Refusal';
import type { World } from './World';

export const oilCardOf = (world: World, ownerId: string) => world.oilCards.of('ownerId', ownerId)[0];

export function openOilCard(world: World, ownerId: string, password = '') {
  if (oilCardOf(world, ownerId)) throw new Refusal('油卡已开通');
  return world.oilCards.add({
    ownerId,
    status: 'valid',
    cardNum: `903012000856${String(world.oilCards.born + 1).padStart(4, '0')}`,
    agentName: '中石化山东分公司',
    password,
  });
}

/** The platform recharges the oil card of an enterprise. */
export function topUp(world: World, ownerId: string, money: number) {
  const card = oilCardOf(world, ownerId);
  if (!card) throw new Refusal('油卡未开通');
  const payment = notePayment(world, {
    reason: 'topUp',
    payerId: '',
    receiverId: ownerId,
    to: `oil/${card.id}`,
    money,
    payWay: 'oilcard',
  });
  // Comes after the payment because the move carries its id. The balance check in `move` passes
  // for 'platform', whatever the sum.
  move(world, { from: 'platform', to: payment.to, money, reason: 'topUp', paymentId: payment.id });
  return payment;
}
