/*
 * Builds the address of a help page, with the type escaped for the query.
 */
import type { Call, Service } from '../../Service';

export const Agreement: Service = {
  get: {
    GetAgreementUrl: ({ platform, input: { type = '' } }: Call<{ type?: string }>) => ({
      url: `${platform.pagesUrl}/help?TypeId=${encodeURIComponent(type)}`,
    }),
  },
};
