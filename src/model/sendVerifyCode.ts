import { AuthApi } from '../api/AuthApi';
import type { Refusal } from '../api/Refusal';
import { tellFailure } from '../api/tellFailure';
import type { QMTScope } from '../enums/SharedEnums';
import { BuildConfig } from '../platform/BuildConfig';
import { Toast } from '../platform/Toast';
import { Validator } from './checks/Validator';
import { Encrypt } from './Encrypt';

const answers = ['验证码发送成功', '发送短信太频繁，请稍后再尝试', '当日短信验证码发送已达上限，请明日再试'];

async function send(phone: string, scope: QMTScope, report?: (isSent: boolean) => void) {
  const take = ({ code }: { code: number }) => {
    Toast.hide();
    report?.(code === 0);
    if (code === 0) Toast.success(answers[code]);
    else Toast.fail(answers[code] ?? '验证码发送失败，请稍后再试');
  };
  Toast.loading('发送中...');
  try {
    const token = Encrypt(`${Date.now()}&${BuildConfig.smsPhrase}${phone.slice(4)}`);
    take(await AuthApi.getVerifyCodeService().sendVerifyCode(scope, phone, token));
  } catch (reason) {
    tellFailure(reason);
    report?.(false);
    (reason as Refusal).late?.then(answer => take(answer as { code: number }), tellFailure);
  }
}

/** Sends an SMS code. Answers false if the phone number is invalid. `report` tells later whether the code was sent. */
export function sendVerifyCode(phone: string, scope: QMTScope, report?: (isSent: boolean) => void) {
  const isPhone = Validator.phone(phone);
  if (isPhone) send(phone, scope, report);
  else report?.(false);
  return isPhone;
}
