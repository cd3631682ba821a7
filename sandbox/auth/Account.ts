import type {
  FindPwdInput,
  RegisterAccountInput,
  UpdateAccountPwdInput,
  UpdateHeadPictureInput,
  UserInfo,
} from '../../src/api/auth/AccountServiceProxy';
import type { Platform } from '../Platform';
import type { Account as AccountRecord } from '../Records';
import { decryptPassword, hashPassword, isPassword } from '../Secrets';
import { type Call, Refusal, type Service } from '../Service';
import { register } from './newAccount';
import { operator } from './operators';
import { promoters } from './Promoter';
import { pageRights } from './rights';
import { takeCode } from './VerifyCodeService';

function changePassword(platform: Platform, account: AccountRecord, encrypted: string) {
  account.passwordHash = hashPassword(decryptPassword(encrypted));
  platform.logoutEverywhere(account);
}

export const Account: Service = {
  get: {
    GetUserInfo({ platform, account }: Call): UserInfo {
      const enterprise = platform.enterprise(account.enterpriseId);
      return {
        accountId: account.accountId,
        accountName: account.accountName,
        loginId: account.accountId,
        personName: account.personName,
        headPicture: account.headPicture,
        driverState: account.driverState,
        isBusiness: account.isBusiness,
        enterpriseId: account.enterpriseId,
        orgName: enterprise?.name ?? '',
        orgCode: enterprise?.orgcode ?? '',
        enterpriseOrgCode: enterprise ? operator(enterprise.parentId).orgcode : '',
        shipperState: enterprise?.shipperState ?? 'none',
        carrierState: enterprise?.carrierState ?? 'none',
        isAgentCarrier: false,
        isPlatformCarrier: false,
        agencyLevel: 1,
        userFlag: 1,
        score: 96,
      };
    },
    GetUserAppLimit: ({ platform, account }: Call) => ({ pages: pageRights(platform, account) }),
  },
  post: {
    RegisterAccount({ platform, input }: Call<RegisterAccountInput>) {
      const { accountName, smsCode, password, scope, code } = input;
      if (!/^1\d{10}$/.test(accountName)) throw new Refusal('请输入正确的手机号');
      if (platform.accountNamed(accountName)) throw new Refusal('该手机号已注册');
      if (code && !promoters[code]) throw new Refusal('推广码不存在');
      takeCode(platform, scope, accountName, smsCode);
      register(platform, accountName, decryptPassword(password));
    },
    FindPwd({ platform, input: { accountName, smsCode, newPassword, scope } }: Call<FindPwdInput>) {
      const account = platform.accountNamed(accountName);
      if (!account) throw new Refusal('账号不存在');
      takeCode(platform, scope, accountName, smsCode);
      changePassword(platform, account, newPassword);
    },
    UpdateAccountPwd({
      platform,
      account,
      input: { oldPassword, newPassword },
    }: Call<UpdateAccountPwdInput>) {
      if (!isPassword(decryptPassword(oldPassword), account.passwordHash)) throw new Refusal('原密码错误');
      changePassword(platform, account, newPassword);
    },
    UpdateAccountHeadPicture({ account, input: { headPicture } }: Call<UpdateHeadPictureInput>) {
      account.headPicture = headPicture;
    },
    CancellAccountStatus({ platform, account }: Call) {
      account.refusal = '账号已注销';
      platform.logoutEverywhere(account);
    },
  },
};
