/*
 * Registers accounts, changes their passwords, closes them and tells the app who the user is. The
 * endpoints work on the account records of the platform and change them in place. Whoever is not
 * logged in proves the ownership of a phone number by an SMS code, which takeCode uses up; a
 * logged-in user gives the old password instead.
 */
import type {
  FindPwdInput,
  RegisterAccountInput,
  UpdateAccountPwdInput,
  UpdateHeadPictureInput,
  UserInfo,
} from '../../../src/api/auth/AccountServiceProxy';
import type { Platform } from '../../Platform';
import type { Account as AccountRecord } from '../../PlatformData';
import { decryptPassword, hashPassword, isPassword } from '../../Secrets';
import { type Call, Refusal, type Service } from '../../Service';
import { pageRights } from '../../world/rights';
import { operator } from './operators';
import { promoters } from './Promoter';
import { takeCode } from './VerifyCodeService';

function changePassword(platform: Platform, account: AccountRecord, encrypted: string) {
  account.passwordHash = hashPassword(decryptPassword(encrypted));
  // A new password ends the sessions opened with the old one, so the user has to log in again
  // after both FindPwd and UpdateAccountPwd.
  platform.logoutEverywhere(account);
}

export const Account: Service = {
  get: {
    GetUserInfo({ platform, account }: Call): UserInfo {
      // The named fields are taken out so that the spread below doesn't send the password hash and
      // other internals to the app. A field added to the account record goes into the answer
      // unless it is named here too.
      const { passwordHash, mayPublish, openIds, promoterCode, refusal, ...person } = account;
      const enterprise = platform.enterprise(account.enterpriseId);
      return {
        ...person,
        loginId: account.accountId,
        orgName: enterprise?.name ?? '',
        orgCode: enterprise?.orgcode ?? '',
        enterpriseOrgCode: enterprise ? operator(platform, enterprise.parentId).orgcode : '',
        shipperState: enterprise?.shipperState ?? 'none',
        carrierState: enterprise?.carrierState ?? 'none',
      };
    },
    GetUserAppLimit: ({ platform, account }: Call) => ({
      pages: pageRights(platform.enterprise(account.enterpriseId), account.mayPublish),
    }),
  },
  post: {
    RegisterAccount({ platform, input }: Call<RegisterAccountInput>) {
      const { accountName, smsCode, password, code } = input;
      if (!/^1\d{10}$/.test(accountName)) throw new Refusal('请输入正确的手机号');
      if (platform.accountNamed(accountName)) throw new Refusal('该手机号已注册');
      if (code && !promoters[code]) throw new Refusal('推广码不存在');
      // This comes after the other checks, so a number already registered or an unknown promoter
      // code doesn't cost the user the SMS code.
      takeCode(platform, 'enterpriseRegister', accountName, smsCode);
      platform.register(accountName, decryptPassword(password)).promoterCode = code;
    },
    FindPwd({ platform, input: { accountName, smsCode, newPassword } }: Call<FindPwdInput>) {
      const account = platform.accountNamed(accountName);
      if (!account) throw new Refusal('账号不存在');
      takeCode(platform, 'resetPassword', accountName, smsCode);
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
      // The record stays, and this text becomes the message of every later login attempt. The
      // login code reads it only when a session starts, so the open sessions have to be ended
      // separately.
      account.refusal = '账号已禁用';
      platform.logoutEverywhere(account);
    },
  },
};
