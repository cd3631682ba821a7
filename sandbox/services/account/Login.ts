/*
 * Opens and closes sessions. A user gets in by password, by SMS code or by a WeChat identity, and
 * these ways all end in the same function, which turns away closed accounts and answers with the
 * token. A WeChat identity must first be bound to an account by phone number and SMS code; after
 * that it is enough alone.
 */
import { randomUUID } from 'node:crypto';
import type {
  LoginAnswer,
  LoginInput,
  WxLoginInput,
  WxOpenId,
} from '../../../src/api/auth/LoginServiceProxy';
import type { Platform } from '../../Platform';
import type { Account } from '../../PlatformData';
import { decryptPassword, isPassword } from '../../Secrets';
import { type Call, Refusal, type Service } from '../../Service';
import { takeCode } from './VerifyCodeService';

function start(platform: Platform, account: Account): LoginAnswer {
  // The check stands here, not in the endpoints, so that no way of logging in can pass a closed
  // account.
  if (account.refusal) throw new Refusal(account.refusal);
  return { tokenValue: platform.login(account) };
}

export const Login: Service = {
  get: {
    /** The code from the sandbox's WeChat page is already the identity. */
    GetWxOpenId: ({ platform, input: { wxcode } }: Call<{ wxcode: string }>): WxOpenId => ({
      openId: wxcode,
      haveUser: platform.records.accounts.some(account => account.openIds.includes(wxcode)),
    }),
    GetCodeTypeKey: ({ platform }: Call) => platform.settings.login.weChat,
  },
  post: {
    PostLogin({ platform, input }: Call<LoginInput>) {
      const account = platform.accountNamed(input.mobileNo);
      if (!account) throw new Refusal('账号不存在');
      // Only an undefined password selects the login by SMS code. An empty one is still compared
      // with the hash.
      if (input.password === undefined)
        takeCode(platform, 'enterpriseLogon', input.mobileNo, input.smsCode ?? '');
      else if (!isPassword(decryptPassword(input.password), account.passwordHash))
        throw new Refusal('账号或密码错误');
      return start(platform, account);
    },
    WxLogin({ platform, input: { openId, accountName, code = '' } }: Call<WxLoginInput>) {
      if (accountName === undefined) {
        const known = platform.records.accounts.find(account => account.openIds.includes(openId));
        if (!known) throw new Refusal('微信未绑定账号');
        return start(platform, known);
      }
      // The code is checked before the account is looked up or created, so an unconfirmed phone
      // number never leads to a new account.
      takeCode(platform, 'logon', accountName, code);
      // For a new phone number, an account is created. The random password is unknown to everybody.
      const account = platform.accountNamed(accountName) ?? platform.register(accountName, randomUUID());
      // With this binding, the next call can leave out accountName and finds the account by
      // openId.
      account.openIds.push(openId);
      return start(platform, account);
    },
    LoginOut({ platform, token }: Call) {
      platform.logout(token);
    },
  },
};
