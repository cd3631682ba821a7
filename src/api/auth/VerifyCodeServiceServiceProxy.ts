import type { QMTScope } from '../../enums/SharedEnums';
import { required, ServiceProxyBase } from '../ServiceProxyBase';

export interface SendVerifyCodeAnswer {
  /** 0: sent. 1: too many requests. 2: today's limit is reached. */
  code: 0 | 1 | 2;
}

export interface CheckVerifyCodeInput {
  scope: QMTScope;
  mobileNumber: string;
  code: string;
}

export class VerifyCodeServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/VerifyCodeService';

  sendVerifyCode = this.get<
    [scope: QMTScope, mobileNumber: string, verifyCode: string],
    SendVerifyCodeAnswer
  >('SendVerifyCode', required('Scope'), required('MobileNumber'), required('VerifyCode'));
  checkVerifyCode = this.post<CheckVerifyCodeInput, boolean>('CheckVerifyCode');
}
