import type { Account } from '../Records';
import { newAccount } from '../services/account/newAccount';
import type { Enterprise } from '../world/Records';

const enterprise = (
  id: number,
  name: string,
  contact: string,
  address: string,
  certification: Pick<Enterprise, 'enterpriseAuthType'> & Partial<Enterprise>,
): Enterprise => ({
  id: `enterprise-${id}`,
  orgcode: `O1E00${id}`,
  parentId: 'operator-2',
  name,
  contact,
  contactPhone: `1380000000${id}`,
  address,
  legalpersonName: contact,
  legalpersonIDNo: `37010219800${id}15203X`,
  shipperState: 'none',
  carrierState: 'none',
  papers: {},
  carriers: [],
  linkMen: [],
  shippers: [],
  ...certification,
});

export const sampleEnterprises = (): Enterprise[] => [
  enterprise(1, '青岛海源钢铁贸易有限公司', '王建国', '山东省青岛市黄岛区前湾港路 218 号', {
    enterpriseAuthType: 'shipper',
    shipperState: 'audited',
  }),
  enterprise(2, '济南顺达物流有限公司', '李志强', '山东省济南市天桥区蓝翔路 15 号', {
    enterpriseAuthType: 'carrier',
    carrierState: 'audited',
  }),
  enterprise(3, '山东鲁通供应链管理有限公司', '张伟', '山东省潍坊市寒亭区民主街 3799 号', {
    enterpriseAuthType: 'shipperAndCarrier',
    shipperState: 'audited',
    carrierState: 'audited',
  }),
  enterprise(4, '陈晓梅', '陈晓梅', '山东省烟台市福山区永达街 66 号', {
    enterpriseAuthType: 'shipperInNaturalPerson',
    shipperState: 'audited',
  }),
  enterprise(6, '临沂恒达建材有限公司', '刘洋', '山东省临沂市兰山区工业大道 88 号', {
    enterpriseAuthType: 'shipper',
    shipperState: 'auditReject',
  }),
  enterprise(8, '齐鲁货运运营中心', '孙丽', '山东省济南市历下区经十路 9999 号', {
    orgcode: 'O1P008',
    enterpriseAuthType: 'shipper',
    shipperState: 'audited',
  }),
  enterprise(9, '潍坊润丰粮油有限公司', '赵敏', '山东省潍坊市坊子区凤凰街 120 号', {
    enterpriseAuthType: 'shipper',
    shipperState: 'audited',
  }),
];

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
