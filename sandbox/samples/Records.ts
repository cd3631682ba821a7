import type { Records } from '../Records';
import { sampleAccounts, sampleEnterprises } from './Accounts';

export const sampleRecords = (): Records => ({
  accounts: sampleAccounts(),
  enterprises: sampleEnterprises(),
  smsCodes: [],
});
