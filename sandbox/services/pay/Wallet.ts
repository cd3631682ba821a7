import type { Call, Service } from '../../Service';

function balanceOf({ platform, account }: Call<unknown>) {
  const wallet = platform.records.wallets.find(each => each.enterpriseId === account.enterpriseId);
  return { balance: wallet?.balance ?? 0, drowMoney: wallet?.drowMoney ?? 0 };
}

export const Wallet: Service = {
  get: {
    Balance: balanceOf,
    GetBalanceByBelong: balanceOf,
    HasWallet: ({ platform, input }: Call<{ enterpriseId: string }>) =>
      platform.records.wallets.some(wallet => wallet.enterpriseId === input.enterpriseId),
  },
};
