import type { AuditState, EnterpriseAuthTypeEnum } from '../src/model/enums/AuthEnums';

/** What an account may do: the platform gives rights by kind of work. */
export type Rights = 'shipper' | 'carrier' | 'shipperAndCarrier' | 'shipperWithoutSources' | 'none';

export interface Account {
  accountId: string;
  /** The phone number. */
  accountName: string;
  passwordHash: string;
  personName: string;
  headPicture: string;
  enterpriseId: string;
  driverState: AuditState;
  rights: Rights;
  /** Publishes goods sources on behalf of shippers. */
  isBusiness: boolean;
  /** The identities of the third party that log this account in. */
  openIds: string[];
  /** Why this account may not log in; empty for all who may. */
  refusal: string;
}

export interface Enterprise {
  id: string;
  orgcode: string;
  enterpriseAuthType: EnterpriseAuthTypeEnum;
  shipperState: AuditState;
  carrierState: AuditState;
  name: string;
  contact: string;
  contactPhone: string;
  address: string;
  legalpersonName: string;
  legalpersonIDNo: string;
}

/** A code sent to a phone for one purpose. */
export interface SmsCode {
  scope: string;
  phone: string;
  time: number;
  used: boolean;
}

/** Everything that the platform knows and that requests change. */
export interface Records {
  accounts: Account[];
  enterprises: Enterprise[];
  smsCodes: SmsCode[];
}
