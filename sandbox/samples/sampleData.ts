import type { PlatformData } from '../PlatformData';
import type { World } from '../world/World';
import { sampleAccounts } from './Accounts';
import { sampleFeedback, sampleMessages } from './Messages';

export const sampleData = (world: World): PlatformData => ({
  accounts: sampleAccounts(),
  messages: sampleMessages(world),
  feedback: sampleFeedback(),
  files: [],
  smsCodes: [],
});
