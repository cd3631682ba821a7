import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class EvaluateServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/EvaluateService';

  addEvaluateInfo = this.unanswered.post<Untyped>('AddEvaluateInfo');
  addEvaluateInfoByDriver = this.unanswered.post<Untyped>('AddEvaluateInfoByDriver');
  evaluateConfigOuput = this.get<[direction?: string], Untyped>('EvaluateConfigOuput', nonNull('direction'));
  updateEvaluateInfo = this.post<Untyped, Untyped>('UpdateEvaluateInfo');
  getEvaluateDetail = this.get<[consignmentId: string, direction: string], Untyped>(
    'GetEvaluateDetail',
    required('ConsignmentId'),
    required('Direction'),
  );
  getConsignmentEvaluateList = this.get<
    [searchKey: string | null | undefined, evaluateDirectionType: string, ...Page]
  >(
    'GetConsignmentEvaluateList',
    optional('Condition.SearchKey'),
    required('Condition.EvaluateDirectionType'),
    ...page,
  );
  addDriverComplaint = this.get<
    [consignmentId: string, otherOpinions: string | null | undefined, evaluateDirection: string]
  >(
    'AddDriverComplaint',
    required('ConsignmentId'),
    optional('OtherOpinions'),
    required('EvaluateDirection'),
  );
  getConsignmentEvaluateListFromShipper = this.get<
    [searchKey: string | null | undefined, evaluateDirectionType: string, ...Page]
  >(
    'GetConsignmentEvaluateListFromShipper',
    optional('Condition.SearchKey'),
    required('Condition.EvaluateDirectionType'),
    ...page,
  );
  getIsHasEvaluateData = this.get<[consignmentId: string, evaluateDirection: string]>(
    'GetIsHasEvaluateData',
    required('ConsignmentId'),
    required('EvaluateDirection'),
  );
}
