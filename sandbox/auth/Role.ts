import type { Call, Service } from '../Service';

export const Role: Service = {
  get: {
    GetCurrentRoleLimit: ({ account: { rights } }: Call) => ({
      limitPoints: rights === 'carrier' || rights === 'shipperAndCarrier' ? ['CarrierOrderLimit.ToEnd'] : [],
    }),
  },
};
