import type { Call, Service } from '../../Service';

export const Enterprise: Service = {
  get: {
    /** The service fee of a shipper's operator, in percent. */
    GetTaxRate: ({ world }: Call) => ({ taxRate: world.settings.tax.rate }),
  },
};
