import { serverEnum, type ValueOf } from './serverEnum';

/** The role of the user's enterprise. "Broker" means shipper. */
export const RoleEnum = serverEnum('None', 'Carrier', 'Broker', 'CarrierAndBroker');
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
export type RegularTypeEnum = ValueOf<typeof RegularTypeEnum>;

/** Kinds of quantities. The platform sets the number of decimal places for each. */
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

/** The documents whose photos the server can read. */
export const OcrTyle = {
  DriverLicense: 'DriverLicense',
  DriverLicenseBack: 'DriverLicenseBack',
  DrivingLicense: 'DrivingLicense',
  DrivingLicenseDeputy: 'DrivingLicenseDeputy',
  DrivingLicenseDeputyBack: 'DrivingLicenseDeputyBack',
  CarUrl: 'carUrl',
  RegistrationCertificate: 'RegistrationCertificate',
  RoadLicense: 'RoadLicense',
  RoadLicenseEnterprise: 'RoadLicenseEnterprise',
  BusinessLicense: 'BusinessLicense',
  Certificate: 'Certificate',
  IdcardFront: 'IdcardFront',
  IdcardBack: 'IdcardBack',
  Shop: 'Shop',
  Industry: 'Industry',
  HoldIdCardPhoto: 'HoldIdCardPhoto',
  Bank: 'Bank',
  DriverPhoto: 'DriverPhoto',
  FrontOfBankCard: 'FrontOfBankCard',
  CarRoadTransportCertificateBackUrl: 'CarRoadTransportCertificateBackUrl',
  AgentCardUrl: 'AgentCardUrl',
  VerificationAndTechnologyUrl: 'VerificationAndTechnologyUrl',
  ICRoadTransportCertificateUrl: 'ICRoadTransportCertificateUrl',
  ICRoadTransportCertificateBackUrl: 'ICRoadTransportCertificateBackUrl',
  BasicInformationUrl: 'BasicInformationUrl',
  BzRegistrationUrl: 'BzRegistrationUrl',
  ContinuingEducationUrl: 'ContinuingEducationUrl',
  SincerityUrl: 'SincerityUrl',
  ViolationUrl: 'ViolationUrl',
  ICQualificationUrl: 'ICQualificationUrl',
  ICQualificationBackUrl: 'ICQualificationBackUrl',
} as const;
export type OcrTyle = ValueOf<typeof OcrTyle>;

/** The document whose outline the camera shows. */
export const CameraMantleType = {
  General: 'general',
  IDCardFront: 'IDCardFront',
  IDCardBack: 'IDCardBack',
  BankCard: 'bankCard',
  DriverJust: 'driverJust',
  DriverBack: 'driverBack',
  ChapterJust: 'chapterJust',
  ChapterBack: 'chapterBack',
  Transport: 'transport',
  PoundList: 'poundList',
} as const;
export type CameraMantleType = ValueOf<typeof CameraMantleType>;
