import type { QMTScope } from '../../enums/SharedEnums';
import { sendVerifyCode } from '../../model/sendVerifyCode';

/** The form row for an SMS code, with the button that sends it. */
export const codeRow = (phone: () => string, scope: QMTScope) =>
  ({
    rowType: 'inputCode',
    label: '验证码',
    placeholder: '请输入验证码',
    maxLength: 6,
    keyboardType: 'number-pad',
    shouldStartCountdown: (report: (isSent: boolean) => void) => sendVerifyCode(phone(), scope, report),
  }) as const;
