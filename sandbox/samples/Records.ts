import type { Records } from '../Records';
import type { World } from '../world/World';
import { sampleAccounts } from './Accounts';
import { sampleFeedback, sampleMessages } from './Messages';

export const sampleRecords = (world: World): Records => ({
  accounts: sampleAccounts(),
  messages: sampleMessages(world),
  feedback: sampleFeedback(),
  files: [],
  smsCodes: [],
});
