import type { FieldRow } from '../../components/forms/CommonRow/RowConfig';
import type { QMTScope } from '../../enums/SharedEnums';
import { sendVerifyCode } from '../../model/sendVerifyCode';

interface PhoneValues {
  phone: string;
  checkcode: string;
}

/** The rows by which a user proves to own a phone, as every account form begins. */
export const phoneRows = (form: PhoneValues, scope: QMTScope): FieldRow<PhoneValues>[] => [
  {
    rowType: 'input',
    label: '账号',
    name: 'phone',
    serverName: 'accountName',
    placeholder: '请输入手机号',
    maxLength: 11,
    keyboardType: 'numeric',
    autoComplete: 'tel',
  },
  {
    rowType: 'inputCode',
    label: '验证码',
    name: 'checkcode',
    serverName: 'smsCode',
    placeholder: '请输入验证码',
    maxLength: 6,
    keyboardType: 'numeric',
    shouldStartCountdown: () => sendVerifyCode(form.phone, scope),
  },
];
