/*
 * Answers the platform's settings in the shapes the app reads: lists of key and value, groups of
 * fields, or a single value. Nothing is changed here.
 */
import type { AuthFieldGroup } from '../../../src/api/bill/SettingServiceProxy';
import type { Platform } from '../../Platform';
import type { Call, Service } from '../../Service';

/**
 * Turns the nested record of groups and fields into arrays, and puts each key into its element as
 * `name`. It is exported, and takes the platform instead of a whole call.
 */
export const fieldGroups = ({ settings }: Platform): AuthFieldGroup[] =>
  Object.entries(settings.fields).map(([groupName, fields]) => ({
    name: groupName,
    fields: Object.entries(fields).map(([name, rule]) => ({ name, ...rule })),
  }));

const items = (settings: Record<string, string>) => ({
  items: Object.entries(settings).map(([key, value]) => ({ key, value })),
});

/** Settings are texts. A missing one is an empty text. */
const businessSetting = ({ platform, input }: Call<{ SettingName: string; Key: string }>) =>
  platform.settings.business[input.Key] ?? '';

export const Setting: Service = {
  get: {
    GetFormatSetting: ({ platform }: Call) => items(platform.settings.format),
    GetLogisticsSetting: ({ platform }: Call) => items(platform.settings.logistics),
    GetSettingByTop: businessSetting,
    GetSetting: businessSetting,
    GetSettingFields: ({ platform }: Call) => fieldGroups(platform),
    GetTaxCalculation: ({ platform }: Call) => platform.settings.tax.calculation,
    GetDriverTaxSetting: ({ platform }: Call) => ({ value: platform.settings.tax.driver }),
  },
};
