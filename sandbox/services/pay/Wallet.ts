import type { Call, Service } from '../../Service';
import { balanceOf } from '../../world/money';
import { walletOf } from '../../world/wallet';

function balance({ platform: { world }, account, input }: Call<{ belong?: string }>) {
  const wallet = walletOf(world, account.enterpriseId, input?.belong);
  const balance = wallet ? balanceOf(world, `wallet/${wallet.id}`) : 0;
  return { balance, drowMoney: balance };
}

export const Wallet: Service = {
  get: {
    Balance: balance,
    GetBalanceByBelong: balance,
    HasWallet: ({ platform: { world }, input }: Call<{ enterpriseId: string }>) =>
      walletOf(world, input.enterpriseId) !== undefined,
  },
};
