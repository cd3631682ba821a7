import type { AppInfo } from '../../api/bill/PatternSetServiceProxy';
import type { RegularTypeEnum } from '../../enums/AppEnums';
import { Toast } from '../../platform/Toast';
import { DefaultPatternSet, type FormatRule } from '../settings/DefaultPatternSet';

export type RuleInput = string | number | null | undefined;

const delimited = /^\/(.+)\/([dgimsuvy]*)$/s;

let rules: Record<string, FormatRule> = DefaultPatternSet;

const matches = (regex: RegExp | undefined, value: RuleInput) => !regex || regex.test(String(value ?? ''));

/** Tests input against the rules in force. Only the anchors of a rule itself tie it to the ends of the input. */
export class RegexVerifier {
  /**
   * Lays the platform's rules over the built-in ones. One without an expression only says it in other words, one with
   * an invalid expression changes nothing.
   */
  static initRegularData(texts?: AppInfo['reg']) {
    rules = { ...DefaultPatternSet };
    for (const [key, rule] of Object.entries(texts ?? {})) {
      if (!rule) continue;
      const regex = rule.regex ? RegexVerifier.getRegexObj(rule.regex) : rules[key]?.regex;
      if (regex) rules[key] = { regex, message: rule.message };
    }
  }

  /** Reads "/pattern/flags" or a bare pattern; nothing comes of an empty or invalid text. */
  static getRegexObj(text?: string | null) {
    if (!text) return undefined;
    const [, pattern = text, flags = ''] = delimited.exec(text) ?? [];
    try {
      // The flags g and y make an expression remember where its last test ended.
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

  /** What to say to an input that breaks a rule. */
  static messageOf(key: RegularTypeEnum) {
    return rules[key]?.message ?? '';
  }

  static verifyTip(value: RuleInput, key: RegularTypeEnum) {
    return RegexVerifier.verify(value, key, true);
  }

  static verifyNoTip(value: RuleInput, key: RegularTypeEnum) {
    return RegexVerifier.verify(value, key, false);
  }

  /** Tests against the text of a rule; a text that is no rule lets everything pass. */
  static verifyDataReg(value: RuleInput, text?: string | null) {
    return matches(RegexVerifier.getRegexObj(text), value);
  }
}
