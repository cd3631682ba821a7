import type { Call, Service } from '../../Service';

export const OilCard: Service = {
  get: {
    GetMyOilCard: ({ platform, account }: Call) =>
      platform.records.oilCards.find(card => card.enterpriseId === account.enterpriseId) ?? null,
  },
};
