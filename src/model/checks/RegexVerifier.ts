import type { AppInfo } from '../../api/bill/PatternSetServiceProxy';
import type { RegularTypeEnum } from '../../enums/AppEnums';
import { Toast } from '../../platform/Toast';
import { DefaultPatternSet, type FormatRule } from '../settings/DefaultPatternSet';

export type RuleInput = string | number | null | undefined;

const delimited = /^\/(.+)\/([dgimsuvy]*)$/s;

let rules: Record<string, FormatRule> = DefaultPatternSet;

const matches = (regex: RegExp | undefined, value: RuleInput) => !regex || regex.test(String(value ?? ''));

/**
 * Checks input with the rules of the platform, or else with those of the app. A rule without ^ and $ may match a part
 * of the input.
 */
export class RegexVerifier {
  /**
   * Replaces rules of the app by the platform's. A rule without an expression changes only the message. A rule with
   * an invalid expression is ignored.
   */
  static initRegularData(texts?: AppInfo['reg']) {
    rules = { ...DefaultPatternSet };
    for (const [key, rule] of Object.entries(texts ?? {})) {
      if (!rule) continue;
      const regex = rule.regex ? RegexVerifier.getRegexObj(rule.regex) : rules[key]?.regex;
      if (regex) rules[key] = { regex, message: rule.message };
    }
  }

  /** Reads "/pattern/flags" or only a pattern. Undefined if the text is empty or invalid. */
  static getRegexObj(text?: string | null) {
    if (!text) return undefined;
    const [, pattern = text, flags = ''] = delimited.exec(text) ?? [];
    try {
      // With the flags g and y, an expression would start where its last test ended.
      return new RegExp(pattern, flags.replace(/[gy]/g, ''));
    } catch {
      return undefined;
    }
  }

  static verify(value: RuleInput, key: RegularTypeEnum, withToast: boolean) {
    const rule = rules[key];
    const passes = matches(rule?.regex, value);
    if (!passes && withToast && rule.message) Toast.fail(rule.message);
    return passes;
  }

  static messageOf(key: RegularTypeEnum) {
    return rules[key]?.message ?? '';
  }

  static verifyTip(value: RuleInput, key: RegularTypeEnum) {
    return RegexVerifier.verify(value, key, true);
  }

  static verifyNoTip(value: RuleInput, key: RegularTypeEnum) {
    return RegexVerifier.verify(value, key, false);
  }

  /** Checks input with the text of a rule. If the text is no valid rule, everything passes. */
  static verifyDataReg(value: RuleInput, text?: string | null) {
    return matches(RegexVerifier.getRegexObj(text), value);
  }
}
