/** The keys of the platform's business settings. */
export const businessKeys = [
  'CarLoadUpper',
  'DriverIcOrBzAudit',
  'CarIcOrBzAudit',
  'ValidTotalMass',
  'ProjectManager',
  'DirverStatement',
  'CustomStatisticsName',
  'CustomStatisticsFields',
  'DriverScrambleAppointment',
  'DesensitizationData',
  'DriverExpired',
  'AdvancePayOpened',
  'AdvancePayTransferNode',
] as const;

export type BusinessKey = (typeof businessKeys)[number];

/** The platform's settings. Forms name those that they need, see `withSettings`. */
export type SettingName =
  | 'SysConfig'
  | 'AuthFields'
  | 'Logistics'
  | 'Process'
  | 'PatternSet'
  | 'RoleLimit'
  | 'Promoter'
  | BusinessKey;
