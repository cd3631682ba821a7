import type { OilCard as OilCardAnswer } from '../../../src/api/bill/OilCardServiceProxy';
import type { Call, Service } from '../../Service';
import { balanceOf } from '../../world/money';
import { oilCardOf } from '../../world/oilCards';

export const OilCard: Service = {
  get: {
    GetMyOilCard({ platform: { world }, account }: Call): OilCardAnswer | null {
      const card = oilCardOf(world, account.enterpriseId);
      if (!card) return null;
      const { ownerId, password, ...shown } = card;
      const balance = balanceOf(world, `oil/${card.id}`);
      return { ...shown, totalBalance: balance, cardBalance: balance };
    },
  },
};
