import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class AbnormalServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Abnormal';

  carrierOrderAbnormalList = this.get<
    [
      timeStart: string,
      timeEnd: string,
      sortBy?: string | null,
      sortWay?: string,
      fieldName?: string | null,
      searchType?: string,
      queryVal1?: string | null,
      queryVal2?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'CarrierOrderAbnormalList',
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.SortBy'),
    nonNull('Condition.SortWay'),
    optional('Condition.FieldName'),
    nonNull('Condition.SearchType'),
    optional('Condition.QueryVal1'),
    optional('Condition.QueryVal2'),
    ...page,
  );
  consignmentAbnormalList = this.get<
    [
      status: string | undefined,
      timeStart: string,
      timeEnd: string,
      sortBy?: string | null,
      sortWay?: string,
      fieldName?: string | null,
      searchType?: string,
      queryVal1?: string | null,
      queryVal2?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'ConsignmentAbnormalList',
    nonNull('Condition.Status'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.SortBy'),
    nonNull('Condition.SortWay'),
    optional('Condition.FieldName'),
    nonNull('Condition.SearchType'),
    optional('Condition.QueryVal1'),
    optional('Condition.QueryVal2'),
    ...page,
  );
  getDriverExceptionList = this.get<
    [
      exceptionType: string | undefined,
      billDateStart: string | null | undefined,
      billDateEnd: string | null | undefined,
      replyerStatus: string | undefined,
      shipperStatus: string | undefined,
      timeStart: string,
      timeEnd: string,
      sortBy?: string | null,
      sortWay?: string,
      fieldName?: string | null,
      searchType?: string,
      queryVal1?: string | null,
      queryVal2?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetDriverExceptionList',
    nonNull('Condition.ExceptionType'),
    optional('Condition.BillDateStart'),
    optional('Condition.BillDateEnd'),
    nonNull('Condition.ReplyerStatus'),
    nonNull('Condition.ShipperStatus'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.SortBy'),
    nonNull('Condition.SortWay'),
    optional('Condition.FieldName'),
    nonNull('Condition.SearchType'),
    optional('Condition.QueryVal1'),
    optional('Condition.QueryVal2'),
    ...page,
  );
}
