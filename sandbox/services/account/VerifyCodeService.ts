/*
 * Issues SMS codes and checks them. No message goes out: sending only stores a record with scope,
 * phone and time, and a later check needs an unused record less than ten minutes old. The other
 * account services use a code up through takeCode, so each record is good for one action.
 */
import { build } from '../../../app.config';
import type {
  CheckVerifyCodeInput,
  SendVerifyCodeAnswer,
} from '../../../src/api/auth/VerifyCodeServiceServiceProxy';
import type { QMTScope } from '../../../src/enums/SharedEnums';
import type { Platform } from '../../Platform';
import { decrypt } from '../../Secrets';
import { type Call, Refusal, type Service } from '../../Service';

/**
 * The same code for every phone number. It is accepted only together with a matching record.
 */
const CODE = '123456';
const MINUTE = 60_000;
const CODES_A_DAY = 20;

/**
 * Checks that the request comes from the app: the token must contain the time, the secret phrase and the phone number.
 */
function isRequestOfApp(token: string, phone: string) {
  try {
    const [time, secret] = decrypt(token).split('&');
    // The clocks may differ by ten minutes in either direction. A time that is not a number gives
    // NaN, which fails the comparison. The first four digits of the phone number are left out: for
    // 13800001234, the phrase is followed by 0001234.
    return Math.abs(Date.now() - Number(time)) < 10 * MINUTE && secret === build.smsPhrase + phone.slice(4);
  } catch {
    return false;
  }
}

const findCode = (platform: Platform, scope: QMTScope, phone: string, code: string) =>
  platform.records.smsCodes.find(
    sent =>
      sent.scope === scope &&
      sent.phone === phone &&
      !sent.used &&
      Date.now() - sent.time < 10 * MINUTE &&
      code === CODE,
  );

/** Checks an SMS code and marks it as used. */
export function takeCode(platform: Platform, scope: QMTScope, phone: string, code: string) {
  const sent = findCode(platform, scope, phone, code);
  if (!sent) throw new Refusal('验证码错误或已失效');
  sent.used = true;
}

export const VerifyCodeService: Service = {
  get: {
    SendVerifyCode({
      platform,
      input: { Scope: scope, MobileNumber: phone, VerifyCode: token },
    }: Call<{ Scope: QMTScope; MobileNumber: string; VerifyCode: string }>): SendVerifyCodeAnswer {
      if (!isRequestOfApp(token, phone)) throw new Refusal('非法请求');
      const now = Date.now();
      const today = platform.records.smsCodes.filter(
        sent => sent.phone === phone && now - sent.time < 1440 * MINUTE,
      );
      // An unused code of the same scope blocks a new one for a minute; a used one doesn't. The
      // daily limit counts all scopes of the number together, so the 21st request within 24 hours
      // gets code 2.
      if (today.some(sent => sent.scope === scope && !sent.used && now - sent.time < MINUTE))
        return { code: 1 };
      if (today.length >= CODES_A_DAY) return { code: 2 };
      platform.records.smsCodes.push({ scope, phone, time: now, used: false });
      return { code: 0 };
    },
  },
  post: {
    // Only looks, without marking the code as used, so the same code still works for the action
    // that follows.
    CheckVerifyCode: ({ platform, input: { scope, mobileNumber, code } }: Call<CheckVerifyCodeInput>) =>
      findCode(platform, scope, mobileNumber, code) !== undefined,
  },
};
