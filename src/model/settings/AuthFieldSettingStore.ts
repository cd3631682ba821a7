import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { AuthFieldGroup, AuthFieldRule } from '../../api/bill/SettingServiceProxy';
import { Toast } from '../../platform/Toast';
import { RegexVerifier } from '../checks/RegexVerifier';
import { Validator } from '../checks/Validator';
import { AuthFieldNames } from './AuthFieldNames';
import { BusinessSettings } from './BusinessSettings';
import { DefaultAuthFieldSettings } from './DefaultAuthFieldSettings';
import { LogisticsSettingStore } from './LogisticsSettingStore';
import { Setting } from './Setting';

type Groups = typeof AuthFieldNames;
export type AuthFieldName = { [Group in keyof Groups]: Groups[Group][keyof Groups[Group]] }[keyof Groups];

const noRules = Object.fromEntries(
  Object.values(AuthFieldNames).flatMap(names => Object.values(names).map(field => [field, {}])),
) as Record<AuthFieldName, Partial<AuthFieldRule>>;

const setting = new Setting(
  'AuthFields',
  () => BillReview.getSettingService().getSettingFields(),
  groups => {
    Object.assign(AuthFieldSettingStore, noRules);
    AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
    AuthFieldSettingStore.refreshData(groups ?? []);
  },
);

/** The platform's rules for the fields of the certification forms and contacts, such as whether a field is required. */
export const AuthFieldSettingStore = makeAutoObservable(
  {
    ...noRules,

    /** The sign number is required to confirm a return bill. */
    get signNumIsRequire() {
      return LogisticsSettingStore.isOn('IsAcceptanceCodeMust');
    },
    get ConteinerName() {
      return BusinessSettings.text('CustomStatisticsName');
    },
    get IsOpenConteiner() {
      return BusinessSettings.isOn('CustomStatisticsFields');
    },
    get IsOpenAppointment() {
      return BusinessSettings.isOn('DriverScrambleAppointment');
    },
    get DesensitizationData() {
      return BusinessSettings.isOn('DesensitizationData');
    },
    /** Drivers and cars with expired certificates can still be dispatched. */
    get CertificateExpired() {
      return BusinessSettings.isOn('DriverExpired');
    },

    get setting() {
      return setting;
    },

    getServerConfig: () => setting.load(),

    refreshData(groups: AuthFieldGroup[]) {
      for (const group of groups) {
        const names: Record<string, AuthFieldName> = AuthFieldNames[group?.name as keyof Groups] ?? {};
        for (const rule of group?.fields ?? []) {
          if (rule && names[rule.name]) this[names[rule.name]] = rule;
        }
      }
    },

    /** Makes a field required until the rules are loaded again. */
    demand(field: AuthFieldName) {
      this[field] = { ...this[field], isRequired: true };
    },

    /** Checks a value. Only a required field shows the error. */
    check(rule: Partial<AuthFieldRule> | undefined, value: string) {
      const passes = RegexVerifier.verifyDataReg(value, rule?.checkRule);
      if (!passes && rule?.isRequired && rule.checkMessage) Toast.show(rule.checkMessage);
      return passes;
    },

    /** Checks a contact's phone number while it is typed. The platform's rule applies only to the full length. */
    getInputIngPhoneRegExp() {
      const { checkRule, maxLength } = this.PhoneNumber;
      if (!checkRule) return undefined;
      return (text: string) =>
        text.length === maxLength ? RegexVerifier.verifyDataReg(text, checkRule) : Validator.checkInt(text);
    },
  },
  {},
  { autoBind: true },
);

AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
