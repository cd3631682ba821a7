/*
 * Defines the fixed sets of values that other code passes around as plain strings. Each constant
 * has a type of the same name derived from it, so a value added to the constant joins the type
 * without a second edit. Two sets are made by `serverEnum` from a list of names; the others are
 * literal objects whose values equal their keys.
 */
import { serverEnum, type ValueOf } from './serverEnum';

/** The business role of the enterprise that is logged in; a broker is a shipper. */
export const RoleEnum = serverEnum('None', 'Carrier', 'Broker', 'CarrierAndBroker');
/**
 * TypeScript keeps types and values apart, so both can share this name and one import brings in
 * both.
 */
export type RoleEnum = ValueOf<typeof RoleEnum>;

/** The keys of the validation rules. */
export const RegularTypeEnum = serverEnum(
  'MobileNo',
  'IdCardNo',
  'BankCardNo',
  'BankName',
  'ChineseText',
  'ChineseEnterprise',
  'ChineseCompany',
  'WorkQualificationNo',
  'Password',
  'SignBillCode',
  'ValidCode',
  'CertificationAuthority',
  'TransportNoForDriver',
  'TransportNoForEnterpirse',
  'PlateNumber',
  'SocialCreditCode',
  'RecommendCode',
  'DriverCertificateNumber',
  'DrivingCertificateNumber',
  'NatureOfUsage',
  'EngineNo',
  'Vin',
  'ShortAddress',
  'CheckShortAddress',
  'Email',
  'PayPassword',
  'PfUser',
  'CheckIdCardNum',
  'Name',
  'ChineseName',
  'NumOne',
  'NumTwo',
  'IsNumTwo',
  'NumThree',
  'Num',
  'Url',
  'Nick',
  'CheckInt',
  'PufaHouseBankCode',
  'WeightNumber',
  'ContactPhone',
  'OperationlicenseNo',
  'NumOneMax100',
  'NumTwoMax99',
  'NumTwoMax9999',
  'NumOneMax999',
  'UserName',
  'Belonger',
  'CarryCapacity',
  'IdCardAddress',
);
/**
 * `RegexVerifier` looks up a rule by this key. A key that has no rule there accepts every input,
 * because a missing expression counts as a match.
 */
export type RegularTypeEnum = ValueOf<typeof RegularTypeEnum>;

/** Kinds of quantities; each has its number of decimal places. */
export const DecimalEnum = {
  TonKeepNum: 'TonKeepNum',
  EstimateTonKeepNum: 'EstimateTonKeepNum',
  KmKeepNum: 'KmKeepNum',
  AmountKeepNum: 'AmountKeepNum',
  MoneyKeepNum: 'MoneyKeepNum',
  MeterKeepNum: 'MeterKeepNum',
  VolumeKeepNum: 'VolumeKeepNum',
} as const;
export type DecimalEnum = ValueOf<typeof DecimalEnum>;

/**
 * Without `as const` the values would have the type `string`, and the type derived below would
 * accept any text.
 */
export const OcrTypeEnum = {
  DriverOcr: 'DriverOcr',
  IdCardOcr: 'IdCardOcr',
  BusinessLicenseOcr: 'BusinessLicenseOcr',
  ReceiptOcr: 'ReceiptOcr',
  RoadTransportLicenseOcr: 'RoadTransportLicenseOcr',
} as const;
export type OcrTypeEnum = ValueOf<typeof OcrTypeEnum>;

export const CameraType = { front: 'front', back: 'back' } as const;
export type CameraType = ValueOf<typeof CameraType>;

export const MediaType = { photo: 'photo', video: 'video', mixed: 'mixed' } as const;
export type MediaType = ValueOf<typeof MediaType>;

export const VideoQuality = { low: 'low', medium: 'medium', high: 'high' } as const;
export type VideoQuality = ValueOf<typeof VideoQuality>;
