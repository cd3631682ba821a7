/** The keys of the data that the app stores on the phone. */
export const StorageKeys = {
  AuditedKey: 'audited_key',
  JsVersionKey: 'Js_key',
  RightsKey: 'rights',
  SettingsKey: 'settings',
  LocalTimeKey: 'LocalTime',
  /** The full key ends with "-" and the account name. */
  certificatesReturnKey: 'certificatesReturn',
  PHONE_KEY: 'phone',
  JPUSH_STATE_KEY: 'jpushState',
  /** The full key ends with the build's client key. */
  storeKey: 'before_version_name_logistics_',
  enterpriseIdKey: 'enterpriseId',
  AreaKey: 'all_areas',
  all_enums: 'all_enums',
  HistoryGoodsUnitKey: 'historyGoodsUnit',
  unansweredKey: 'unanswered',
} as const;
