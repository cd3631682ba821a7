import { render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { RoleEnum } from '../../enums/AppEnums';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../../store/account/LoginStore';
import { noSources } from './noSources';

test.each<
  [account: string, token: string, accountId: string, isDriver: boolean, role: RoleEnum, said: string]
>([
  ['a guest', '', '', false, RoleEnum.None, '您还未登录，请先完成登录！'],
  ['a user who is not known yet', 'token', '', false, RoleEnum.None, '暂无数据'],
  ['an enterprise without certification', 'token', '1', false, RoleEnum.None, '请先完成企业认证!'],
  ['a driver', 'token', '1', true, RoleEnum.None, '司机账号无法查看相关信息!'],
  ['a certified carrier', 'token', '1', false, RoleEnum.Carrier, '暂无数据'],
])('%s sees the reason for the empty list', (_account, token, accountId, isDriver, role, said) => {
  ApiTokenService.setToken(token);
  GlobalDataUtils.setIsDriverAccount(isDriver);
  GlobalDataUtils.setAudited(role);
  runInAction(() => {
    LoginStore.userInfo = { accountId };
  });
  render(noSources());
  expect(screen.getByText(said)).toBeOnTheScreen();
});
