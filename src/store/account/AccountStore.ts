import { AuthApi } from '../../api/AuthApi';
import type { DealData } from '../../model/actions/DealData';
import { passes } from '../../model/checks/passes';
import { Validator } from '../../model/checks/Validator';
import { Encrypt } from '../../model/Encrypt';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { isDriver } from './isDriver';
import { LoginStore } from './LoginStore';
import { LoginType } from './LoginType';
import { PromoterSettingStore } from './PromoterSettingStore';

export interface RegisterForm {
  phone: string;
  checkcode: string;
  pwd: string;
  isCheckAgree: boolean;
  recommendCode: string;
}

/** Registration, forgotten passwords, and changes of the password. */
export const AccountStore = {
  registerAccount(form: RegisterForm): DealData | undefined {
    const { phone, checkcode, pwd, isCheckAgree, recommendCode } = form;
    if (
      !passes([
        [!phone, '请输入登录账号!'],
        [!checkcode, '请输入验证码!'],
        [!pwd, '请输入登录密码!'],
        [!isCheckAgree, '请同意用户协议！'],
      ])
    )
      return;
    const code = PromoterSettingStore.open ? recommendCode : '';
    if (code && !Validator.recommendCode(code)) return;
    Toast.loading('等待中···');
    return {
      requestPromise: () =>
        AuthApi.getAccountService().registerAccount({
          accountName: phone,
          smsCode: checkcode,
          password: Encrypt(pwd),
          scope: 'enterpriseRegister',
          isDriver,
          code,
        }),
      lookUp: () => LoginStore.hasPassword(phone, pwd),
      dealResponse: () => Toast.success('注册成功'),
      leadOn: async () => {
        Router.popTo('LoginScreen', { phone });
        const login = LoginStore.login(phone, '', pwd, LoginType.password);
        try {
          const answer = await login?.requestPromise();
          if (answer) await login?.dealResponse(answer);
        } catch {
          // Only the login has failed. The account is registered, and the login form shows its phone number.
          Toast.success('注册成功');
        }
      },
    };
  },

  findPwd(form: {
    phone: string;
    checkcode: string;
    passwrod: string;
    checkpasswrod: string;
  }): DealData | undefined {
    const { phone, checkcode, passwrod, checkpasswrod } = form;
    if (
      !passes([
        [!phone, '请输入登录账号!'],
        [!checkcode, '请输入验证码!'],
        [!passwrod, '请输入登录密码!'],
        [passwrod !== checkpasswrod, '两次密码输入不一致!'],
      ])
    )
      return;
    Toast.loading('正在修改密码···');
    return {
      requestPromise: () =>
        AuthApi.getAccountService().findPwd({
          accountName: phone,
          smsCode: checkcode,
          newPassword: Encrypt(passwrod),
          scope: 'resetPassword',
          isDriver,
        }),
      lookUp: () => LoginStore.hasPassword(phone, passwrod),
      dealResponse: () => Toast.success('密码修改成功'),
      leadOn: () => Router.reset('LoginScreen', { phone }),
    };
  },

  updateAccountPwd({
    oldpwd,
    newpwd,
    againpwd,
  }: {
    oldpwd: string;
    newpwd: string;
    againpwd: string;
  }): DealData | undefined {
    if (
      !passes([
        [!Validator.passwordNoTip(newpwd), '密码不正确!'],
        [!Validator.passwordNoTip(againpwd), '确认密码不正确!'],
      ])
    )
      return;
    if (newpwd !== againpwd || againpwd === oldpwd) {
      Toast.info(newpwd !== againpwd ? '输入的两次密码不相同' : '新密码不能与旧密码相同');
      return;
    }
    return {
      requestPromise: () =>
        AuthApi.getAccountService().updateAccountPwd({
          oldPassword: Encrypt(oldpwd),
          newPassword: Encrypt(newpwd),
          isDriver,
        }),
      lookUp: () => LoginStore.hasPassword(LoginStore.userInfo.accountName ?? '', newpwd),
      dealResponse: () => {
        Toast.success('修改成功', 1);
        // Not in `leadOn`: the session must end even if the user has opened another screen.
        LoginStore.cleanUserInfo();
        Router.reset('LoginScreen');
      },
    };
  },

  /** Looks up a promoter code. Undefined if the code is invalid. */
  async validatePromoterCodeAndRetrunInfos(code: string) {
    if (!Validator.recommendCode(code)) return;
    const promoters = await AuthApi.getPromoterService()
      .validatePromoterCodeAndRetrunInfos(code)
      .catch(() => undefined);
    return promoters && (promoters[0] ?? {});
  },
};
