import { DateUtil } from '../../model/format/DateUtil';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';

/** The platform's rule for an input. If the field is not required, its row is hidden. */
export function fieldRule(field: AuthFieldName) {
  const { isRequired = false, checkRule, checkMessage, maxLength } = AuthFieldSettingStore[field];
  return {
    isRequired,
    hideRow: !isRequired,
    submitReg: checkRule ?? undefined,
    submitTip: checkMessage ?? undefined,
    maxLength,
  };
}

/** For a date, which needs no check of its format. */
export function requirement(field: AuthFieldName) {
  const { isRequired = false } = AuthFieldSettingStore[field];
  return { isRequired, hideRow: !isRequired };
}

/** The row for such a date. */
export const dateRow = <Field extends string>(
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
  ...requirement(rule),
  ...years,
  onChange: (day: string) => {
    values[name] = DateUtil.handleRegisterTime(day) ?? '';
  },
});
