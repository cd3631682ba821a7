/*
 * Shows an enterprise its oil cards, their balances and their orders, and checks the card's
 * password. The list and the orders work on all cards that the caller owns, while the single card
 * and the password check use the one that oilCardOf picks.
 */
import { isWithin, pageOf } from '../../Lists';
import type { Call, Service } from '../../Service';
import { matches } from '../../world/matches';
import { balanceOf } from '../../world/money';
import { oilCardOf } from '../../world/oilCards';
import { found } from '../../world/Refusal';
import type { Query } from '../answers/listQuery';
import { describeOilCard, oilOrdersOf } from '../answers/money';

const ownCards = ({ world, caller }: Call<unknown>) => world.oilCards.of('ownerId', caller.enterpriseId);

/** The app sends dates such as 2026-2-01. */
const dayOf = (text = '') => text.replace(/-(\d)(?=-|$)/g, '-0$1');

export const OilCard: Service = {
  get: {
    GetMyOilCard(call: Call) {
      const card = oilCardOf(call.world, call.caller.enterpriseId);
      return card ? describeOilCard(call, card) : null;
    },
    GetOwnOilCardList(call: Call<Query>) {
      const number = call.input['Condition.CardNum'];
      const cards = ownCards(call).filter(({ cardNum }) => matches(number, cardNum));
      // The balance is not a field of the card. It is read from the money account named after the
      // card's id.
      const items = cards.map(({ id, agentName, cardNum }) => ({
        agentName,
        cardNum,
        balance: balanceOf(call.world, `oil/${id}`),
      }));
      return { items: pageOf(items, call.input) };
    },
    GetMyOilCardOrderList(call: Call<Query>) {
      const { input } = call;
      // The number must match exactly and is searched among the caller's cards only, unlike the
      // looser search in the list.
      const card = found(ownCards(call).find(({ cardNum }) => cardNum === input['Condition.OilCardNum']));
      // The value 'none' stands for no filter, and a missing way is treated the same.
      const way = input['Condition.DepositWay'] ?? 'none';
      // Both dates get two digits for month and day: 2026-2-1 becomes 2026-02-01. The pattern only
      // looks ahead at the next dash, so it can still match the day after it.
      const [from, to] = [input['Condition.TradeStartTime'], input['Condition.TradeEndTime']].map(dayOf);
      const orders = oilOrdersOf(call.world, card).filter(
        ({ depositWay, tradeTime }) =>
          (way === 'none' || depositWay === way) && isWithin(tradeTime, from, to),
      );
      return { items: pageOf(orders, input) };
    },
  },
  post: {
    ValidPayPassword({ world, caller, input }: Call<{ password: string }>) {
      const card = oilCardOf(world, caller.enterpriseId);
      // A card must exist and have a password. Without this test, a card with none would accept a
      // request with none, as both would be undefined.
      const isSuccess = !!card?.password && card.password === input.password;
      return { isSuccess, message: isSuccess ? '' : '油卡支付密码错误' };
    },
  },
};
