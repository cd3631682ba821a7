import { serverEnum, type ValueOf } from './serverEnum';

export const AuditState = serverEnum('None', 'Auditing', 'Audited', 'AuditReject', 'AuditRepulse');
export type AuditState = ValueOf<typeof AuditState>;

/** Whether a driver takes orders. */
export const OrderReceivStatusEnum = serverEnum('OrderReceiving', 'Resting');
export type OrderReceivStatusEnum = ValueOf<typeof OrderReceivStatusEnum>;

export const TaxUploadConfigArea = serverEnum('None', 'Tianjin', 'Ship56', 'Alct56');
export type TaxUploadConfigArea = ValueOf<typeof TaxUploadConfigArea>;

/** How a car belongs to the enterprise. */
export const CarAscriptionType = serverEnum('Enterprise', 'Anchored', 'Personal', 'None');
export type CarAscriptionType = ValueOf<typeof CarAscriptionType>;

/** Kinds of fuel. The car form does not use them: it takes its list from the data dictionary. */
export const EnergyTypeEunm = serverEnum('A', 'B', 'C', 'E', 'M', 'L', 'F', 'D');
export type EnergyTypeEunm = ValueOf<typeof EnergyTypeEunm>;

export const VehicleConditionEnum = serverEnum('Free', 'Busy', 'None');
export type VehicleConditionEnum = ValueOf<typeof VehicleConditionEnum>;

/** Whether a car is audited by its paper certificate or its IC card. */
export const CarBzOrIdCardAuditEunm = serverEnum('BzAudit', 'IdCardAudit');
export type CarBzOrIdCardAuditEunm = ValueOf<typeof CarBzOrIdCardAuditEunm>;

export const CarCreateChannel = serverEnum(
  'None',
  'Platform',
  'DriverAPP',
  'EnterpriseAPP',
  'EnterpriseWeb',
  'WechatAdmin',
  'WechatDriver',
);
export type CarCreateChannel = ValueOf<typeof CarCreateChannel>;

export const CarListSearchTypeEnum = serverEnum('None', 'PlateNumber', 'Belonger', 'AscriptionTypeName');
export type CarListSearchTypeEnum = ValueOf<typeof CarListSearchTypeEnum>;

export const AuditType = serverEnum('None', 'Manual', 'Auto', 'Default');
export type AuditType = ValueOf<typeof AuditType>;

/** Whose cars a dispatch may choose from. */
export const AvailableCarAscriptionTypeEnum = serverEnum('None', 'Enterprise', 'Driver');
export type AvailableCarAscriptionTypeEnum = ValueOf<typeof AvailableCarAscriptionTypeEnum>;

/** Whether a contact unit sends goods, receives them, or both. */
export const ContactUnitTypeEnum = serverEnum('None', 'Delivery', 'Receivor', 'DeliveryAndReceivor');
export type ContactUnitTypeEnum = ValueOf<typeof ContactUnitTypeEnum>;

export const CodesVersionEnum = serverEnum('None', 'Default', 'Code2020');
export type CodesVersionEnum = ValueOf<typeof CodesVersionEnum>;

/** The data dictionaries. The names are also the keys under which the app stores them. */
export const DicTypeEnum = serverEnum(
  'None',
  'CarNoType',
  'CarType',
  'CarNoColor',
  'CarLength',
  'GoodsTypeCode',
  'EnterpriseType',
  'DrivingLicenseType',
  'Bank',
  'CarEnergySourceType',
  'BusinessType',
  'PaymentMeansCode',
  'TransportOrgType',
  'InsuranceOrgType',
  'ChineseInsuranceGoodsType',
  'BaoyaInsuranceGoodsType',
  'LoadType',
  'TransportType',
  'PackType',
);
export type DicTypeEnum = ValueOf<typeof DicTypeEnum>;

/** How a driver belongs to the enterprise. */
export const AscriptionType = serverEnum('Anchored', 'Enterprise', 'None');
export type AscriptionType = ValueOf<typeof AscriptionType>;

export const Sex = serverEnum('None', 'Male', 'Female');
export type Sex = ValueOf<typeof Sex>;

export const DriverCreateChannel = serverEnum(
  'None',
  'Platform',
  'DriverAPP',
  'EnterpriseAPP',
  'EnterpriseWeb',
  'WechatAdmin',
  'WechatDriver',
);
export type DriverCreateChannel = ValueOf<typeof DriverCreateChannel>;

/** 经营性道路货物运输、道路危险货物运输、其他、无。 */
export const QualificationTypeEnum = serverEnum('Jyxdlhwys', 'Dlwxhwys', 'Qt', 'Wu', 'None');
export type QualificationTypeEnum = ValueOf<typeof QualificationTypeEnum>;

/** Whether a driver is audited by the paper certificate or the IC card. */
export const DriverBzOrIdCardAuditEnum = serverEnum('BzAudit', 'IdCardAudit');
export type DriverBzOrIdCardAuditEnum = ValueOf<typeof DriverBzOrIdCardAuditEnum>;

export const DriverStatusEnum = serverEnum('Free', 'Busy', 'None');
export type DriverStatusEnum = ValueOf<typeof DriverStatusEnum>;

export const AuthBasicSearchTypeEnum = serverEnum('None', 'LoginAccountName', 'Name');
export type AuthBasicSearchTypeEnum = ValueOf<typeof AuthBasicSearchTypeEnum>;

export const OilCardSearchType = serverEnum('None', 'Branch', 'Trucker', 'Truck', 'Company', 'Noexisted');
export type OilCardSearchType = ValueOf<typeof OilCardSearchType>;

export const DataUploadStatusEnum = serverEnum('None', 'Wait', 'CheckError', 'Error', 'Ok');
export type DataUploadStatusEnum = ValueOf<typeof DataUploadStatusEnum>;

export const TeamDriverStateEnum = serverEnum(
  'None',
  'Auditing',
  'Audited',
  'AuditReject',
  'AuditRepulse',
  'Quiting',
);
export type TeamDriverStateEnum = ValueOf<typeof TeamDriverStateEnum>;

export const DataUploadType = serverEnum('None', 'Test', 'Standard', 'OnlineTest');
export type DataUploadType = ValueOf<typeof DataUploadType>;

/** The role for which an enterprise is certified. */
export const EnterpriseAuthTypeEnum = serverEnum(
  'None',
  'Shipper',
  'Carrier',
  'ShipperAndCarrier',
  'ShipperInNaturalPerson',
);
export type EnterpriseAuthTypeEnum = ValueOf<typeof EnterpriseAuthTypeEnum>;

export const CreateChannel = serverEnum('None', 'Platform', 'APP', 'Web');
export type CreateChannel = ValueOf<typeof CreateChannel>;

export const EnterpriseTypeEnum = serverEnum('None', 'Platform', 'Regulators', 'Agent', 'Enterprise');
export type EnterpriseTypeEnum = ValueOf<typeof EnterpriseTypeEnum>;

export const EnterpriseStatus = serverEnum('None', 'Enable', 'Stop');
export type EnterpriseStatus = ValueOf<typeof EnterpriseStatus>;

export const FeedBackStatus = serverEnum('None', 'NotSolve', 'Solved');
export type FeedBackStatus = ValueOf<typeof FeedBackStatus>;

/** The writer of the last message of a feedback. */
export const FeedBackSpeed = serverEnum('None', 'Submit', 'UserReply', 'PlateReply', 'NotReplay');
export type FeedBackSpeed = ValueOf<typeof FeedBackSpeed>;

/** The user's rating of how a feedback was handled. */
export const FeedBackEva = serverEnum(
  'None',
  'Satisfied',
  'Satisfactory',
  'Commonly',
  'Dissatisfied',
  'VeryDissatisfied',
);
export type FeedBackEva = ValueOf<typeof FeedBackEva>;

export const FeedBackFrom = serverEnum('FromDriver', 'FromPlate', 'FromEnterprise');
export type FeedBackFrom = ValueOf<typeof FeedBackFrom>;

export const FeedBackSee = serverEnum('None', 'NotSee', 'Seed');
export type FeedBackSee = ValueOf<typeof FeedBackSee>;

/** Documents of the help centre. */
export const HelpCenterEnum = serverEnum(
  'None',
  'RegistrationAgreement',
  'ProjectAgreement',
  'LegalDeclaration',
  'AboutUs',
  'BankAgreement',
  'PrivacyProtocol',
  'ScoringRules',
  'ExitMechanism',
  'EnterpriseAgreement',
  'DriveAgreement',
  'FundCollectionAgreement',
  'FundCollectionTreaty',
  'CarrierAgreement',
  'DriverStatement',
);
export type HelpCenterEnum = ValueOf<typeof HelpCenterEnum>;

export const HelpIsEnabled = serverEnum('Prohibit', 'Enable', 'None');
export type HelpIsEnabled = ValueOf<typeof HelpIsEnabled>;

export const TerminalType = serverEnum('None', 'Web', 'App', 'Weixin', 'Pad', 'Iot', 'MiniApp');
export type TerminalType = ValueOf<typeof TerminalType>;

export const CodeTypeEnum = serverEnum('WechatSet', 'DriverWechatSet', 'AppletsSet');
export type CodeTypeEnum = ValueOf<typeof CodeTypeEnum>;

export const TerminalWxType = serverEnum('Driver', 'Enterprise', 'MiniApp');
export type TerminalWxType = ValueOf<typeof TerminalWxType>;
