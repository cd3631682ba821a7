/*
 * Reduces recognised text to what a form field can take. A table gives each field its permitted
 * characters, a maximum length and a check, and `filterOcrData` applies them in that order. The
 * checks come from `Validator`, from `RegexVerifier` or, through `fieldRule`, from the settings
 * store.
 */
import { type AuthFieldName, AuthFieldSettingStore } from '../settings/AuthFieldSettingStore';
import { RegexVerifier } from './RegexVerifier';
import { Validator } from './Validator';

type Check = (text: string) => boolean;

// The characters that a field may contain.
const digitsAndLetters = /[0-9a-zA-Z]/g;
const decimal = /[0-9.]/g;
const date = /[0-9/\-年月日]/g;
const chineseAndDigits = /[一-龥0-9]/g;
const words = /[一-龥0-9a-zA-Z]/g;
const wordsAndPoints = /[一-龥0-9a-zA-Z.·•]/g;
const wordsAndBrackets = /[一-龥0-9a-zA-Z()（）·]/g;
const wordsAndSigns = /[一-龥0-9a-zA-Z.()@#$%^*\-+?]/g;

/** The platform's rule for a field of the certification forms. */
const fieldRule =
  (field: AuthFieldName): Check =>
  text =>
    RegexVerifier.verifyDataReg(text, AuthFieldSettingStore[field].checkRule);

/**
 * The rule text is read from the store at each check and not here, so settings that are loaded
 * later still take effect.
 */
const registerDate = fieldRule('enterpriseRegisterDate');

/**
 * Some of these checks show a toast when they refuse a text, as the one for 企业名称 does; the `NoTip`
 * ones stay silent. `satisfies` checks the shape of the rows but keeps their exact keys for
 * `FieldType`.
 */
const fields = {
  法人姓名: [wordsAndPoints, 30, Validator.name],
  企业名称: [wordsAndBrackets, 50, Validator.chineseEnterprise],
  统一社会信用代码: [digitsAndLetters, 20, Validator.creditCode],
  营业执照注册日期: [date, 10, registerDate],
  营业执照失效日期: [date, 10, registerDate],
  驾驶证档案编号: [digitsAndLetters, 20, Validator.driverCertificateNumber],
  驾驶证发证机关: [words, 128, Validator.certificationAuthority],
  司机姓名: [wordsAndPoints, 30, Validator.name],
  身份证号: [digitsAndLetters, 18, Validator.IDNoTip],
  道路运输证号: [digitsAndLetters, 20, fieldRule('transportationlicenseNo')],
  从业资格证号: [digitsAndLetters, 20, fieldRule('driverCertificateNumber')],
  道路经营许可证号: [digitsAndLetters, 20, fieldRule('roadOperationPermitNo')],
  道路运输证业户名称: [words, 50, fieldRule('HouserName')],
  车辆品牌: [wordsAndSigns, 60, fieldRule('CarBrand')],
  注册地: [words, 512, fieldRule('RegisterLocal')],
  使用性质: [words, 20, Validator.natureOfUsage],
  所有人: [words, 128, Validator.belonger],
  车辆识别代码: [digitsAndLetters, 20, Validator.vin],
  发动机号: [digitsAndLetters, 50, Validator.engineNo],
  行驶证档案编号: [digitsAndLetters, 50, fieldRule('drivingLiscenceNo')],
  行驶证发证机关: [words, 128, Validator.certificationAuthority],
  总质量: [decimal, 10, fieldRule('vehicleWeight')],
  车辆载重: [decimal, 10, Validator.carryCapacity],
  核定载质量: [decimal, 10, fieldRule('vehicleLoadWeight')],
  车长: [decimal, 10, fieldRule('vehicleLength')],
  车宽: [decimal, 10, fieldRule('vehicleWidth')],
  车高: [decimal, 10, fieldRule('vehicleHeight')],
  身份证住址: [chineseAndDigits, 120, text => RegexVerifier.verifyNoTip(text, 'idCardAddress')],
} satisfies Record<string, [kept: RegExp, maxLength: number, rule: Check]>;

export type FieldType = keyof typeof fields;

/** Cleans the texts that were read from a photo of a document. */
export class OcrFieldFilter {
  /** Removes characters that the field may not contain. Answers "" if the rest breaks the field's rule. */
  static filterOcrData(text: string | undefined, field: FieldType) {
    // The patterns need their g flag, as `match` would otherwise return just the first character.
    // Cutting comes before the check: "2019-05-10 00:00:00" loses its space and colons, becomes
    // "2019-05-10000000" and is cut to "2019-05-10", which passes. A missing text is checked as
    // "".
    const [kept, maxLength, isValid] = fields[field];
    const cleaned = (text?.match(kept) ?? []).join('').slice(0, maxLength);
    return isValid(cleaned) ? cleaned : '';
  }

  /** Removes all spaces. */
  static getString(text?: string) {
    // `\s` also covers tabs, line breaks and full-width spaces.
    return text?.replace(/\s/g, '') ?? '';
  }
}
