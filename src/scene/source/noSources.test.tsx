import { render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { RoleEnum } from '../../enums/AppEnums';
import type { AuditState } from '../../enums/AuthEnums';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../../store/account/LoginStore';
import { noSources } from './noSources';

test.each<
  [account: string, token: string, accountId: string, isDriver: boolean, state: AuditState, said: string]
>([
  ['a guest', '', '', false, 'none', '您还未登录，请先完成登录！'],
  ['a user who is not known yet', 'token', '', false, 'none', '暂无数据'],
  ['an enterprise without certification', 'token', '1', false, 'none', '请先完成企业认证!'],
  ['an enterprise in audit', 'token', '1', false, 'auditing', '您企业认证还未通过，暂时无法使用该功能'],
  ['a driver', 'token', '1', true, 'none', '司机账号无法查看相关信息!'],
  ['a certified carrier', 'token', '1', false, 'audited', '暂无数据'],
])('%s sees the reason for the empty list', (_account, token, accountId, isDriver, carrierState, said) => {
  ApiTokenService.setToken(token);
  GlobalDataUtils.setIsDriverAccount(isDriver);
  GlobalDataUtils.setAudited(carrierState === 'audited' ? RoleEnum.Carrier : RoleEnum.None);
  runInAction(() => {
    LoginStore.userInfo = { accountId, carrierState };
  });
  render(noSources());
  expect(screen.getByText(said)).toBeOnTheScreen();
});
