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
/** The fields whose rules the platform sets. */
export type AuthFieldName = { [Group in keyof Groups]: Groups[Group][keyof Groups[Group]] }[keyof Groups];

const noRules = Object.fromEntries(
  Object.values(AuthFieldNames).flatMap(names => Object.values(names).map(field => [field, {}])),
) as Record<AuthFieldName, Partial<AuthFieldRule>>;

const setting = new Setting(
  'AuthFields',
  () => BillReview.getSettingService().getSettingFields(),
  groups => {
    AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
    AuthFieldSettingStore.refreshData(groups ?? []);
  },
);

/** What the platform demands of each field of the certification forms and of contacts. */
export const AuthFieldSettingStore = makeAutoObservable(
  {
    ...noRules,

    /** The sign number must be entered when a return bill is confirmed. */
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
    /** Expired certificates do not hinder a dispatch. */
    get CertificateExpired() {
      return BusinessSettings.isOn('DriverExpired');
    },

    get setting() {
      return setting;
    },

    getServerConfig: () => setting.load(),

    /** Each rule replaces the earlier one whole. */
    refreshData(groups: AuthFieldGroup[]) {
      for (const group of groups) {
        const names: Record<string, AuthFieldName> = AuthFieldNames[group?.name as keyof Groups] ?? {};
        for (const rule of group?.fields ?? []) {
          if (rule && names[rule.name]) this[names[rule.name]] = rule;
        }
      }
    },

    /** What the platform has asked for once is asked for until the rules are loaded again. */
    demand(field: AuthFieldName) {
      this[field] = { ...this[field], isRequired: true };
    },

    /** Tests an entered value. Only a required field says what is wrong. */
    check(rule: Partial<AuthFieldRule> | undefined, value: string) {
      const passes = RegexVerifier.verifyDataReg(value, rule?.checkRule);
      if (!passes && rule?.isRequired && rule.checkMessage) Toast.show(rule.checkMessage);
      return passes;
    },

    /** Whether a contact's phone number may be typed on: digits, and at full length a number that fits the rule. */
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
