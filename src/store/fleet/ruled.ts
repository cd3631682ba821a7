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
