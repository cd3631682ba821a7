import type { Records } from '../Records';
import { sampleAccounts } from './Accounts';
import { sampleFeedback, sampleMessages } from './Messages';

export const sampleRecords = (): Records => ({
  accounts: sampleAccounts(),
  messages: sampleMessages(),
  feedback: sampleFeedback(),
  files: [],
  smsCodes: [],
});
