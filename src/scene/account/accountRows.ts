import type { FieldRow } from '../../components/forms/CommonRow/RowConfig';
import { codeRow } from '../../components/forms/codeRow';
import type { QMTScope } from '../../enums/SharedEnums';

interface PhoneValues {
  phone: string;
  checkcode: string;
}

/** The rows for phone number and SMS code, the first ones of every account form. */
export const phoneRows = (form: PhoneValues, scope: QMTScope): FieldRow<PhoneValues>[] => [
  {
    rowType: 'input',
    label: '账号',
    name: 'phone',
    serverName: 'accountName',
    placeholder: '请输入手机号',
    maxLength: 11,
    keyboardType: 'number-pad',
    autoComplete: 'tel',
  },
  { ...codeRow(() => form.phone, scope), name: 'checkcode', serverName: 'smsCode' },
];
