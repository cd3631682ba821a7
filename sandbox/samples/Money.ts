/** The balances of wallet and oil card after all sample payments. */
export const balances: Record<string, { wallet: number; oil: number }> = {
  'enterprise-1': { wallet: 128650.32, oil: 5200 },
  'enterprise-2': { wallet: 36480.5, oil: 12860.75 },
  'enterprise-3': { wallet: 502300, oil: 30000 },
  'enterprise-4': { wallet: 1860.08, oil: 0 },
  'enterprise-8': { wallet: 88000, oil: 0 },
  'enterprise-9': { wallet: 0, oil: 0 },
};
