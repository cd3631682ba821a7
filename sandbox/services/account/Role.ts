/*
 * Answers what the user may do, derived from the enterprise and the account's publishing right.
 */
import type { Call, Service } from '../../Service';
import { roleRights } from '../../world/rights';

export const Role: Service = {
  get: {
    GetCurrentRoleLimit: ({ platform, account }: Call) => ({
      limitPoints: roleRights(platform.enterprise(account.enterpriseId), account.mayPublish),
    }),
  },
};
