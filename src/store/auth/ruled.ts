import { DateUtil } from '../../model/format/DateUtil';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';

/** What the platform demands of a typed field; without a demand the row is not there. */
export function ruled(field: AuthFieldName) {
  const { isRequired = false, checkRule, checkMessage, maxLength } = AuthFieldSettingStore[field];
  return {
    isRequired,
    hideRow: !isRequired,
    submitReg: checkRule ?? undefined,
    submitTip: checkMessage ?? undefined,
    maxLength,
  };
}

/** The same of a date, which its wheel keeps well formed. */
export function demanded(field: AuthFieldName) {
  const { isRequired = false } = AuthFieldSettingStore[field];
  return { isRequired, hideRow: !isRequired };
}

/** The row of such a date. */
export const ruledDate = <Field extends string>(
  values: Record<Field, string>,
  name: Field,
  rule: AuthFieldName,
  label: string,
  years?: { futureTime: number; showLongTerm?: boolean },
) => ({
  rowType: 'date' as const,
  name,
  label,
  placeholder: `请选择${label}`,
  ...demanded(rule),
  ...years,
  onChange: (day: string) => {
    values[name] = DateUtil.handleRegisterTime(day) ?? '';
  },
});
