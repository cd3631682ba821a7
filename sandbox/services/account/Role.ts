import type { Call, Service } from '../../Service';
import { roleRights } from './rights';

export const Role: Service = {
  get: {
    GetCurrentRoleLimit: ({ platform, account }: Call) => ({ limitPoints: roleRights(platform, account) }),
  },
};
