import type { AuditState, CreateChannel, EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import {
  type Items,
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
} from '../ServiceProxyBase';

export interface EnterpriseDetail {
  enterpriseId: string;
  enterpriseAuthType: EnterpriseAuthTypeEnum;
  enterpriseAuthType_Text: string;
  orgcode: string;
  /** The operating organisation that the enterprise belongs to. */
  parentOrgcode: string;
  parentId: string;
  parentName: string;
  name: string;
  contact: string;
  contactPhone: string;
  loginAccountName: string;
  legalpersonName: string;
  legalpersonIDNo: string;
  legalpersonIdCardEndTime: string;
  socialCreditCode: string;
  registerDate: string;
  businesslicenseEndTime: string;
  transportationlicenseNo: string;
  /** Pictures are file ids. */
  transportationlicenseURL: string;
  businesslicenseURL: string;
  idCardPositive: string;
  idCardSide: string;
  idCardAddress: string;
  propertyEnclosure: string;
  propertyEnclosureName: string;
  provinceID: string;
  cityID: string;
  districtID: string;
  areaName: string;
  address: string;
  /** The number of the bank account. `bankOutlets` is the branch of the bank. */
  verification: string;
  bankOutlets: string;
  tickeTel: string;
  tickeAddress: string;
  tickeRemark: string;
}

/** Where it has the same field as `EnterpriseDetail`, its value is newer. */
export interface Certification extends Partial<EnterpriseDetail> {
  auditState: AuditState;
  auditState_Text: string;
  refuseInfo?: string;
}

export interface EnterpriseDetailAnswer {
  enterpriseDetail: EnterpriseDetail;
  /** Each is there only if the enterprise is certified for this role, or has asked for it. */
  shipperDetail?: Certification;
  carrierDetail?: Certification;
  /** The names of expired certificates. */
  cardTips?: string;
}

/** The request for certification as a shipper, a carrier or both. */
export interface EnterpriseCertification
  extends Omit<
    EnterpriseDetail,
    | 'enterpriseId'
    | 'enterpriseAuthType'
    | 'enterpriseAuthType_Text'
    | 'orgcode'
    | 'parentName'
    | 'loginAccountName'
    | 'legalpersonIDNo'
    | 'transportationlicenseNo'
    | 'transportationlicenseURL'
  > {
  authTypeEnum: EnterpriseAuthTypeEnum;
  oldAuthTypeEnum: EnterpriseAuthTypeEnum;
  createChannel: CreateChannel;
  transportationlicenseNo?: string;
  transportationlicenseURL?: string;
  /** The enterprise's id, if it was certified or refused before. */
  id?: string;
  accountID?: string;
}

export interface NaturalPersonCertification
  extends Pick<
    EnterpriseDetail,
    | 'parentOrgcode'
    | 'parentId'
    | 'idCardPositive'
    | 'idCardSide'
    | 'loginAccountName'
    | 'contactPhone'
    | 'name'
    | 'legalpersonIdCardEndTime'
    | 'legalpersonIDNo'
    | 'verification'
    | 'bankOutlets'
    | 'enterpriseAuthType'
  > {
  oldAuthTypeEnum: EnterpriseAuthTypeEnum;
  createChannel: CreateChannel;
  /** Set if the enterprise was certified or refused before. */
  enterpriseId?: string;
}

/** An operating organisation with its branches. */
export interface OperatorNode {
  id: string;
  name: string;
  orgcode: string;
  parentID: string;
  address?: string;
  contact?: string;
  contactPhone?: string;
  childrens?: OperatorNode[];
}

/** The platform is the first node, with the operators below it. */
export interface OperatorTree {
  nodes?: OperatorNode[];
}

/** An enterprise that a shipper may add to its carriers. */
export interface OutsideEnterprise {
  id: string;
  name: string;
  areaName: string;
  address: string;
  contact: string;
  contactPhone: string;
  /** True if it is already a carrier of this shipper. */
  status: boolean;
}

/** A shipper for whom the enterprise may publish goods sources. */
export interface AgentShipper {
  id: string;
  enterPriseName: string;
  certificationRole: string;
  shipperState: AuditState;
  carrierState: AuditState;
  isPlatformCarrier: boolean;
  isAgentCarrier: boolean;
}

export class EnterpriseServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Enterprise';

  getEnterPriseReporting = this.get<[consignmentId: string]>(
    'GetEnterPriseReporting',
    required('consignmentId'),
  );
  submitCarrier = this.post<EnterpriseCertification, string>('SubmitCarrier');
  reSubmitCarrier = this.unanswered.post<EnterpriseCertification, string>('ReSubmitCarrier');
  submitShipper = this.post<EnterpriseCertification, string>('SubmitShipper');
  reSubmitShipper = this.unanswered.post<EnterpriseCertification, string>('ReSubmitShipper');
  reSubmitShipperAndCarrier = this.unanswered.post<EnterpriseCertification, string>(
    'ReSubmitShipperAndCarrier',
  );
  submitShipperAndCarrier = this.post<EnterpriseCertification, string>('SubmitShipperAndCarrier');
  getOperatorList = this.get<[havePlatform?: boolean], OperatorTree>(
    'GetOperatorList',
    nonNull('havePlatform'),
  );
  getOperatorListHaveStop = this.get<[havePlatform?: boolean]>(
    'GetOperatorListHaveStop',
    nonNull('havePlatform'),
  );
  submitNaturalPerson = this.unanswered.post<NaturalPersonCertification, string>('SubmitNaturalPerson');
  reSubmitNaturalPerson = this.unanswered.post<NaturalPersonCertification, string>('ReSubmitNaturalPerson');
  getEnterpriseDetail = this.get<[enterpriseId?: string, orgCode?: string | null], EnterpriseDetailAnswer>(
    'GetEnterpriseDetail',
    nonNull('EnterpriseId'),
    optional('OrgCode'),
  );
  createAvailableCarrier = this.unanswered.post<{ enterpriseID: string; belongEnterpriseId?: string }>(
    'CreateAvailableCarrier',
  );

  getNoUseEnterpriseList = this.get<
    [
      name: string | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      agentorgCode?: string | null,
      enterpriseOrg?: string | null,
      ...Page,
    ],
    Items<OutsideEnterprise>
  >(
    'GetNoUseEnterpriseList',
    optional('Condition.Name'),
    required('Condition.IsDai'),
    optional('Condition.EnterpriseId'),
    optional('Condition.AgentorgCode'),
    optional('Condition.EnterpriseOrg'),
    ...page,
  );

  getTaxRate = this.get<[enterpriseOrgCode: string, partnerEnterpriseId?: string], { taxRate?: number }>(
    'GetTaxRate',
    required('EnterpriseOrgCode'),
    nonNull('PartnerEnterpriseId'),
  );
  getTaxRateByPlatform = this.get<[enterpriseId?: string | null], number | undefined>(
    'GetTaxRateByPlatform',
    optional('enterpriseId'),
  );
  getStatementPlatformTaxRate = this.get<[enterpriseId?: string, consignmentId?: string]>(
    'GetStatementPlatformTaxRate',
    nonNull('EnterpriseId'),
    nonNull('ConsignmentId'),
  );
  getScoreByEnterpriseId = this.get<[id?: string]>('GetScoreByEnterpriseId', nonNull('id'));
  getAgentShipper = this.get<[name?: string | null, ...Page], Items<AgentShipper>>(
    'GetAgentShipper',
    optional('Condition.name'),
    ...page,
  );
}
