import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class ReceiptServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Receipt';

  updateStatusToCarrierRefusing = this.post<Untyped, Untyped>('UpdateStatusToCarrierRefusing');
  updateStatusToShipperRefusing = this.post<Untyped, Untyped>('UpdateStatusToShipperRefusing');
  updateStatusToCarrierConfirm = this.post<Untyped, Untyped>('UpdateStatusToCarrierConfirm');
  updateStatusToShipperConfirm = this.post<Untyped, Untyped>('UpdateStatusToShipperConfirm');
  getDetail = this.get<[consignmentId?: string], Untyped>('GetDetail', nonNull('consignmentId'));
  getAppReceiptStatistics = this.get<[timeStart: string, timeEnd: string], Untyped>(
    'GetAppReceiptStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );
  getReceiptList = this.get<
    [
      orderIdentity: string | undefined,
      filterStatus: string | undefined,
      orderDate_Start: string | null | undefined,
      orderDate_End: string | null | undefined,
      projectName: string | null | undefined,
      timeStart: string,
      timeEnd: string,
      consignmentNo?: string | null,
      acceptanceCode?: string | null,
      shipperName?: string | null,
      pickUpQrCode?: string | null,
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
    'GetReceiptList',
    nonNull('Condition.OrderIdentity'),
    nonNull('Condition.FilterStatus'),
    optional('Condition.OrderDate_Start'),
    optional('Condition.OrderDate_End'),
    optional('Condition.ProjectName'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.ConsignmentNo'),
    optional('Condition.AcceptanceCode'),
    optional('Condition.ShipperName'),
    optional('Condition.PickUpQrCode'),
    optional('Condition.SortBy'),
    nonNull('Condition.SortWay'),
    optional('Condition.FieldName'),
    nonNull('Condition.SearchType'),
    optional('Condition.QueryVal1'),
    optional('Condition.QueryVal2'),
    ...page,
  );
  getReceiptWaitSolveCount = this.get<[timeStart: string, timeEnd: string]>(
    'GetReceiptWaitSolveCount',
    required('TimeStart'),
    required('TimeEnd'),
  );
}
