import type { AuditState } from '../../enums/AuthEnums';
import type { QMTScope } from '../../enums/SharedEnums';
import { ServiceProxyBase } from '../ServiceProxyBase';

/** The password is encrypted. `isDriver` "2" means this app, not the drivers' app. */
export interface FindPwdInput {
  accountName: string;
  smsCode: string;
  newPassword: string;
  scope: QMTScope;
  isDriver: '2';
}

export interface UpdateAccountPwdInput {
  oldPassword: string;
  newPassword: string;
  isDriver: '2';
}

export interface RegisterAccountInput {
  accountName: string;
  smsCode: string;
  password: string;
  scope: QMTScope;
  isDriver: '2';
  /** The promoter's code, or an empty text. */
  code: string;
}

export interface UpdateHeadPictureInput {
  id: string;
  headPicture: string;
}

export interface UserInfo {
  accountId: string;
  accountName: string;
  loginId: string;
  personName: string;
  orgName: string;
  orgCode: string;
  enterpriseId: string;
  /** The operating organisation that the enterprise belongs to. */
  enterpriseOrgCode: string;
  shipperState: AuditState;
  carrierState: AuditState;
  driverState: AuditState;
  headPicture: string;
  /** The enterprise publishes goods sources for other shippers. */
  isBusiness: boolean;
  isAgentCarrier: boolean;
  isPlatformCarrier: boolean;
  agencyLevel: number;
  userFlag: number;
  score: number;
}

/** Whether the user may open a page of the app, and use the actions on it. */
export interface PageRight {
  pageKey: string;
  isHad: boolean;
  limitPoints: { key: string; isHad: boolean }[];
}

export class AccountServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Account';

  findPwd = this.unanswered.post<FindPwdInput>('FindPwd');
  updateAccountPwd = this.unanswered.post<UpdateAccountPwdInput>('UpdateAccountPwd');
  registerAccount = this.unanswered.post<RegisterAccountInput>('RegisterAccount');
  getUserInfo = this.get<[], UserInfo>('GetUserInfo');
  updateAccountHeadPicture = this.unanswered.post<UpdateHeadPictureInput>('UpdateAccountHeadPicture');
  getUserAppLimit = this.get<[], { pages: PageRight[] }>('GetUserAppLimit');
  cancellAccountStatus = this.unanswered.post('CancellAccountStatus');
}
