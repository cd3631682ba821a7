/*
 * Reads settings from the server and reads, saves and initialises the rules for form fields. Rules
 * come in named groups, each with its own list of fields. Two calls are built from
 * `this.unanswered` instead of from the class itself: `saveSettingFields` and `initSettingFields`.
 */
import { type Items, nonNull, optional, ServiceProxyBase } from '../ServiceProxyBase';

interface LogisticsSettingItem {
  key: string;
  value: string;
}

/** The rule for one field of a form. */
export interface AuthFieldRule {
  name: string;
  isRequired: boolean;
  /** A regular expression without slashes. */
  checkRule: string | null;
  /**
   * The type does not tie this to `checkRule`, so a pattern can come without a text to show.
   */
  checkMessage: string | null;
  maxLength: number;
}

export interface AuthFieldGroup {
  name: string;
  fields: AuthFieldRule[];
}

export class SettingServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Setting';

  getSetting = this.get<[settingName?: string | null, key?: string | null], string>(
    'GetSetting',
    optional('SettingName'),
    optional('Key'),
  );
  getSettingByTop = this.get<[settingName?: string | null, key?: string | null], string>(
    'GetSettingByTop',
    optional('SettingName'),
    optional('Key'),
  );
  getPromoterSetting = this.get('GetPromoterSetting');
  getFormatSetting = this.get('GetFormatSetting');
  isUseTrackReporting = this.get('IsUseTrackReporting');
  /**
   * The two literals bind the compiler only. Nothing here checks at run time which text arrives.
   */
  getTaxCalculation = this.get<[], 'ServiceFeesandTaxFees' | 'TaxFees'>('GetTaxCalculation');
  getDriverSetting = this.get('GetDriverSetting');
  getLogisticsSetting = this.get<[], Items<LogisticsSettingItem>>('GetLogisticsSetting');
  getDriverTaxSetting = this.get<[], { value: string }>('GetDriverTaxSetting');
  getSettingFields = this.get<[], AuthFieldGroup[]>('GetSettingFields');
  saveSettingFields = this.unanswered.post<unknown>('SaveSettingFields');
  initSettingFields = this.unanswered.get<[force?: boolean]>('InitSettingFields', nonNull('force'));
  getDefaultSettingFields = this.get('GetDefaultSettingFields');
}
