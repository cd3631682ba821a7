import type { Records } from '../Records';
import { sampleAccounts } from './Accounts';
import { sampleFeedback, sampleMessages } from './Messages';
import { sampleOilCards, sampleWallets } from './Money';

export const sampleRecords = (): Records => ({
  accounts: sampleAccounts(),
  messages: sampleMessages(),
  feedback: sampleFeedback(),
  files: [],
  wallets: sampleWallets(),
  oilCards: sampleOilCards(),
  smsCodes: [],
});
