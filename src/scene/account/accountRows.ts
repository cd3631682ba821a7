import { RowType } from 'qmt-app-basic-module/src/RowType';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { QMTScope } from '../../enums/SharedEnums';
import { sendVerifyCode } from '../../model/sendVerifyCode';

/** The rows by which a user proves to own a phone, as every account form begins. */
export const phoneRows = (phone: string, checkcode: string, scope: QMTScope): RowConfig[] => [
  {
    rowType: RowType.RowInput,
    label: '账号',
    name: 'phone',
    placeholder: '请输入手机号',
    maxLength: 11,
    keyboardType: 'numeric',
    initValue: phone,
  },
  {
    rowType: RowType.InputCode,
    label: '验证码',
    name: 'checkcode',
    placeholder: '请输入验证码',
    maxLength: 6,
    keyboardType: 'numeric',
    initValue: checkcode,
    shouldStartCountdown: () => sendVerifyCode(phone, scope),
  },
];

export const passwordRow = (
  label: string,
  name: string,
  placeholder: string,
  password: string,
): RowConfig => ({
  rowType: RowType.PwdInput,
  label,
  name,
  placeholder,
  maxLength: 20,
  initValue: password,
});
