import type { CodeTypeEnum, TerminalWxType } from '../../enums/AuthEnums';
import type { QMTScope } from '../../enums/SharedEnums';
import { nonNull, required, ServiceProxyBase } from '../ServiceProxyBase';

export interface LoginInput {
  /** A description of the phone. */
  terminalName: string;
  mobileNo: string;
  scope: QMTScope;
  terminal: 'app';
  isDriver: '2';
  smsCode?: string;
  /** Encrypted. */
  password?: string;
}

/** For an account that is already bound to WeChat, `openId` is enough. The other fields bind one. */
export interface WxLoginInput {
  openId: string;
  accountName?: string;
  scope?: QMTScope;
  terminalWxType?: TerminalWxType;
  code?: string;
}

export interface LoginAnswer {
  tokenValue: string;
}

export interface WxOpenId {
  haveUser: boolean;
  openId: string;
}

export class LoginServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Login';

  postLogin = this.post<LoginInput, LoginAnswer>('PostLogin');
  autoLogin = this.post<unknown>('AutoLogin');
  loginOut = this.post<void, void>('LoginOut');
  getWxOpenId = this.get<[type: CodeTypeEnum, wxcode: string], WxOpenId>(
    'GetWxOpenId',
    required('type'),
    required('wxcode'),
  );
  wxLogin = this.post<WxLoginInput, LoginAnswer>('WxLogin');
  getCodeTypeKey = this.get<[codeType?: CodeTypeEnum], boolean>('GetCodeTypeKey', nonNull('codeType'));
}
