import type { ComponentType } from 'react';
import type { SettingName } from '../model/settings/SettingName';

/**
 * The form opens only when these settings are known. A test fails if its code reads others. See `settledForm`, which is
 * loaded together with the form, so that the login screen needs less script.
 */
export const withSettings = async <Props extends object>(
  Scene: ComponentType<Props>,
  ...settings: SettingName[]
) => (await import('./settledForm')).settledForm(Scene, settings);

/** The settings for sending a truck, with or without a prepayment. */
export const DISPATCH = [
  'SysConfig',
  'Logistics',
  'AdvancePayOpened',
  'AdvancePayTransferNode',
  'CarLoadUpper',
  'CustomStatisticsFields',
  'DriverExpired',
] as const;
