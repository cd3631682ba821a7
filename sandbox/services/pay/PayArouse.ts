/*
 * Answers whether the caller's enterprise has a wallet at all.
 */
import type { Call, Service } from '../../Service';
import { walletOf } from '../../world/wallet';

export const PayArouse: Service = {
  get: {
    HasAppWallet: ({ world, caller }: Call) => walletOf(world, caller.enterpriseId) !== undefined,
  },
};
