import type { OilCard, Wallet } from '../Records';

const balances: Record<string, [wallet: number, oil: number]> = {
  'enterprise-1': [128650.32, 5200],
  'enterprise-2': [36480.5, 12860.75],
  'enterprise-3': [502300, 30000],
  'enterprise-4': [1860.08, 0],
  'enterprise-8': [88000, 0],
  'enterprise-9': [0, 0],
};

export const sampleWallets = (): Wallet[] =>
  Object.entries(balances).map(([enterpriseId, [balance]]) => ({
    enterpriseId,
    balance,
    drowMoney: balance,
  }));

export const sampleOilCards = (): OilCard[] =>
  Object.entries(balances)
    .filter(([, [, balance]]) => balance > 0)
    .map(([enterpriseId, [, balance]], at) => ({
      id: `oil-card-${at + 1}`,
      enterpriseId,
      status: 'valid',
      cardNum: `9030 1200 0856 00${11 + at}`,
      agentName: '中石化山东分公司',
      cardBalance: balance,
      totalBalance: balance,
    }));
