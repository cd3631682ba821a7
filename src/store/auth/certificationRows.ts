import type { RegularTypeEnum } from '../../enums/AppEnums';
import { RegexVerifier } from '../../model/checks/RegexVerifier';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import type { Certification } from './Certification';
import { fieldRule } from './fieldRules';
import { operators } from './operators';

/** Used by the rows of enterprises and of persons. */
export const textRow = { rowType: 'input', multiline: true } as const;

/** The options of the wheel for an end date. */
export const endDate = { futureTime: 50, showLongTerm: true };

/** Shows `wrong` for an invalid value, and `missing` for an empty one. By default, `missing` is the placeholder. */
export const tips = (wrong: string, missing = '') => ({
  submitTip: (value: string) => (value ? wrong : missing),
});

/** A field with one of the formats in `RegexVerifier`. */
export const withFormat = (format: RegularTypeEnum) => ({
  submitReg: (value: string) => RegexVerifier.verifyNoTip(value, format),
  ...tips(RegexVerifier.messageOf(format)),
});

/** A field that the platform may require. */
export const withRule = (field: AuthFieldName, missing?: string) => ({
  ...fieldRule(field),
  ...tips(AuthFieldSettingStore[field].checkMessage ?? '', missing),
});

export function operatorRow({ operator, setOperator }: Certification) {
  return {
    rowType: 'picker',
    label: '运营机构',
    serverName: 'parentOrgcode',
    placeholder: '请选择运营机构',
    isRequired: true,
    select: operator.parentName,
    selectItem: operators().length ? operators() : undefined,
    loadItems: async () => {
      await PickerDataStore.getOperatorList();
      return operators();
    },
    onChange: (_name: string, position: number) => setOperator(position),
  } as const;
}
