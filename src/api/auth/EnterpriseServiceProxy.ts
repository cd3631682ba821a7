import type { AuditState, EnterpriseAuthTypeEnum } from '../../model/enums/AuthEnums';
import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export interface OperatorNode {
  id: string;
  name: string;
  orgcode: string;
  parentID: string;
  childrens?: OperatorNode[];
}

/** The platform is the first node, with the operators below it. */
export interface OperatorTree {
  nodes?: OperatorNode[];
}

/** The state of one of the two certifications that an enterprise can have. */
export interface Certification {
  auditState: AuditState;
  auditState_Text?: string;
}

export interface EnterpriseDetail {
  enterpriseAuthType: EnterpriseAuthTypeEnum;
  enterpriseAuthType_Text?: string;
  orgcode: string;
  /** The operating organisation that the enterprise belongs to. */
  parentOrgcode: string;
  parentId: string;
  parentName: string;
  name: string;
  contact: string;
  contactPhone: string;
  address: string;
  legalpersonName: string;
  legalpersonIDNo: string;
  loginAccountName: string;
}

export interface EnterpriseDetailAnswer {
  enterpriseDetail: EnterpriseDetail;
  shipperDetail?: Certification;
  carrierDetail?: Certification;
  /** Names the certificates that have expired. */
  cardTips?: string;
}

export class EnterpriseServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Enterprise';

  getEnterPriseReporting = this.get<[consignmentId: string]>(
    'GetEnterPriseReporting',
    required('consignmentId'),
  );
  submitCarrier = this.post<Untyped, Untyped>('SubmitCarrier');
  reSubmitCarrier = this.unanswered.post<Untyped>('ReSubmitCarrier');
  submitShipper = this.post<Untyped, Untyped>('SubmitShipper');
  reSubmitShipper = this.unanswered.post<Untyped>('ReSubmitShipper');
  reSubmitShipperAndCarrier = this.unanswered.post<Untyped>('ReSubmitShipperAndCarrier');
  submitShipperAndCarrier = this.post<Untyped, Untyped>('SubmitShipperAndCarrier');
  getOperatorList = this.get<[havePlatform?: boolean], OperatorTree>(
    'GetOperatorList',
    nonNull('havePlatform'),
  );
  getOperatorListHaveStop = this.get<[havePlatform?: boolean]>(
    'GetOperatorListHaveStop',
    nonNull('havePlatform'),
  );
  submitNaturalPerson = this.unanswered.post<Untyped>('SubmitNaturalPerson');
  reSubmitNaturalPerson = this.unanswered.post<Untyped>('ReSubmitNaturalPerson');
  getEnterpriseDetail = this.get<[enterpriseId?: string, orgCode?: string | null], EnterpriseDetailAnswer>(
    'GetEnterpriseDetail',
    nonNull('EnterpriseId'),
    optional('OrgCode'),
  );
  createAvailableCarrier = this.unanswered.post<Untyped>('CreateAvailableCarrier');
  getNoUseEnterpriseList = this.get<
    [
      name: string | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      agentorgCode?: string | null,
      enterpriseOrg?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetNoUseEnterpriseList',
    optional('Condition.Name'),
    required('Condition.IsDai'),
    optional('Condition.EnterpriseId'),
    optional('Condition.AgentorgCode'),
    optional('Condition.EnterpriseOrg'),
    ...page,
  );
  getTaxRate = this.get<[enterpriseOrgCode: string, partnerEnterpriseId?: string], Untyped>(
    'GetTaxRate',
    required('EnterpriseOrgCode'),
    nonNull('PartnerEnterpriseId'),
  );
  getTaxRateByPlatform = this.get<[enterpriseId?: string | null], Untyped>(
    'GetTaxRateByPlatform',
    optional('enterpriseId'),
  );
  getStatementPlatformTaxRate = this.get<[enterpriseId?: string, consignmentId?: string]>(
    'GetStatementPlatformTaxRate',
    nonNull('EnterpriseId'),
    nonNull('ConsignmentId'),
  );
  getScoreByEnterpriseId = this.get<[id?: string]>('GetScoreByEnterpriseId', nonNull('id'));
  getAgentShipper = this.get<[name?: string | null, ...Page], Untyped>(
    'GetAgentShipper',
    optional('Condition.name'),
    ...page,
  );
}
