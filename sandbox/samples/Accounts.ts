import { newAccount } from '../newAccount';
import type { Account } from '../PlatformData';

const account = (id: number, personName: string, rest: Partial<Account> = {}): Account => ({
  ...newAccount(`1380000000${id}`, 'Test1234'),
  accountId: `account-${id}`,
  personName,
  score: 96,
  enterpriseId: `enterprise-${id}`,
  ...rest,
});

export const sampleAccounts = (): Account[] => [
  account(1, '王建国', { openIds: ['wechat-1'] }),
  account(2, '李志强'),
  account(3, '张伟'),
  account(4, '陈晓梅'),
  account(5, '周涛', { enterpriseId: '' }),
  account(6, '刘洋'),
  account(7, '马师傅', { enterpriseId: '', driverState: 'audited' }),
  account(8, '孙丽', { isBusiness: true }),
  account(9, '赵敏', { mayPublish: false }),
];
