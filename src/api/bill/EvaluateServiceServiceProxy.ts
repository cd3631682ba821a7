import type { EvaluateDirectionEnum, EvaluateStatusEnum, HandleStatusEnum } from '../../enums/SharedEnums';
import { nonNull, optional, type Page, page, required, ServiceProxyBase } from '../ServiceProxyBase';

export interface AddEvaluateInput {
  consignmentId: string;
  evaluateDirection: EvaluateDirectionEnum;
  evaluateStatus: EvaluateStatusEnum;
  otherOpinions: string;
  scores: { evaluateConfigId: string | number; score: number }[];
}

export interface EvaluateDetail {
  id: string;
  evaluateStatus: EvaluateStatusEnum;
  listEvaluateConfigOutPut: { name: string; score: number }[];
  otherOpinions: string;
  listEvaluateConsignmentDetail: { title: string }[];
  handleStatus: HandleStatusEnum;
  handleStatus_Text: string;
  handleResult_Text: string;
  examineReason: string;
  /** The other side's answer to the complaint. */
  statement: string;
}

export class EvaluateServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/EvaluateService';

  addEvaluateInfo = this.unanswered.post<AddEvaluateInput>('AddEvaluateInfo');
  addEvaluateInfoByDriver = this.unanswered.post<unknown>('AddEvaluateInfoByDriver');
  evaluateConfigOuput = this.get<
    [direction?: EvaluateDirectionEnum],
    { evaluateConfig: { id: string; name: string } }[]
  >('EvaluateConfigOuput', nonNull('direction'));
  updateEvaluateInfo = this.post<{ evaluateId: string; cotent: string }, boolean>('UpdateEvaluateInfo');
  getEvaluateDetail = this.get<
    [consignmentId: string, direction: EvaluateDirectionEnum],
    EvaluateDetail | null
  >('GetEvaluateDetail', required('ConsignmentId'), required('Direction'));

  getConsignmentEvaluateList = this.get<
    [searchKey: string | null | undefined, evaluateDirectionType: EvaluateDirectionEnum, ...Page]
  >(
    'GetConsignmentEvaluateList',
    optional('Condition.SearchKey'),
    required('Condition.EvaluateDirectionType'),
    ...page,
  );

  addDriverComplaint = this.get<
    [
      consignmentId: string,
      otherOpinions: string | null | undefined,
      evaluateDirection: EvaluateDirectionEnum,
    ]
  >(
    'AddDriverComplaint',
    required('ConsignmentId'),
    optional('OtherOpinions'),
    required('EvaluateDirection'),
  );

  getConsignmentEvaluateListFromShipper = this.get<
    [searchKey: string | null | undefined, evaluateDirectionType: EvaluateDirectionEnum, ...Page]
  >(
    'GetConsignmentEvaluateListFromShipper',
    optional('Condition.SearchKey'),
    required('Condition.EvaluateDirectionType'),
    ...page,
  );

  getIsHasEvaluateData = this.get<[consignmentId: string, evaluateDirection: EvaluateDirectionEnum]>(
    'GetIsHasEvaluateData',
    required('ConsignmentId'),
    required('EvaluateDirection'),
  );
}
