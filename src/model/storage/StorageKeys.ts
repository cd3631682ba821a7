/** The keys of what the app keeps between two starts. */
export const StorageKeys = {
  AuditedKey: 'audited_key',
  JsVersionKey: 'Js_key',
  RightsKey: 'rights',
  SettingsKey: 'settings',
  LocalTimeKey: 'LocalTime',
  /** Followed by "-" and the account name. */
  certificatesReturnKey: 'certificatesReturn',
  PHONE_KEY: 'phone',
  JPUSH_STATE_KEY: 'jpushState',
  /** Followed by the build's client key. */
  storeKey: 'before_version_name_logistics_',
  enterpriseIdKey: 'enterpriseId',
  AreaKey: 'all_areas',
  all_enums: 'all_enums',
  HistoryGoodsUnitKey: 'historyGoodsUnit',
  unansweredKey: 'unanswered',
} as const;
