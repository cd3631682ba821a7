import type { Call, Service } from '../../Service';

export const WalletView: Service = {
  get: {
    /** The platform's own wallet: the app draws every step itself. */
    GetView: ({ input }: Call<{ payCenterViewNode: string }>) => ({
      walletChannel: '衡舟驿',
      viewType: 'qmt',
      content: input.payCenterViewNode,
    }),
  },
};
