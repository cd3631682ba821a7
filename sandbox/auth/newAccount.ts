import { randomUUID } from 'node:crypto';
import type { Account } from '../Records';
import { hashPassword } from '../Secrets';

/** An account as registration leaves it: nobody is certified yet. */
export const newAccount = (phone: string, password: string): Account => ({
  accountId: randomUUID(),
  accountName: phone,
  passwordHash: hashPassword(password),
  personName: '',
  headPicture: '',
  enterpriseId: '',
  driverState: 'none',
  rights: 'none',
  isBusiness: false,
  openIds: [],
  refusal: '',
});
