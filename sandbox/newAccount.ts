import { randomUUID } from 'node:crypto';
import type { Account } from './PlatformData';
import { hashPassword } from './Secrets';

/** An account after its registration, without an enterprise. */
export const newAccount = (phone: string, password: string): Account => ({
  accountId: randomUUID(),
  accountName: phone,
  passwordHash: hashPassword(password),
  personName: '',
  headPicture: '',
  enterpriseId: '',
  driverState: 'none',
  mayPublish: true,
  isBusiness: false,
  isAgentCarrier: false,
  isPlatformCarrier: false,
  agencyLevel: 1,
  userFlag: 1,
  score: 80,
  openIds: [],
  promoterCode: '',
  refusal: '',
});
