import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class CarrierOrderServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/CarrierOrder';

  assignTurck = this.post<Untyped, Untyped>('AssignTurck');
  assignTruckOfException = this.post<Untyped, Untyped>('AssignTruckOfException');
  getListForApp = this.get<
    [
      orderIdentity: string | undefined,
      status: string | undefined,
      carrierOrderMode: string | undefined,
      insuredStatus: string | undefined,
      insurerName: string | null | undefined,
      insuranceProduct: string | null | undefined,
      promoterName: string | null | undefined,
      timeStart: string,
      timeEnd: string,
      sourceOrderNo?: string | null,
      carrierOrderCode?: string | null,
      projectName?: string | null,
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
    'GetListForApp',
    nonNull('Condition.OrderIdentity'),
    nonNull('Condition.Status'),
    nonNull('Condition.CarrierOrderMode'),
    nonNull('Condition.InsuredStatus'),
    optional('Condition.InsurerName'),
    optional('Condition.InsuranceProduct'),
    optional('Condition.PromoterName'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.SourceOrderNo'),
    optional('Condition.CarrierOrderCode'),
    optional('Condition.ProjectName'),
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
  getDetail = this.get<[id?: string], Untyped>('GetDetail', nonNull('id'));
  getCarrierOrderDetailForException = this.get<[id?: string], Untyped>(
    'GetCarrierOrderDetailForException',
    nonNull('id'),
  );
  getListForSourceOrderDetail = this.get<
    [
      sourceOrderId: string,
      sourceOrderType: string,
      billCode?: string | null,
      status?: string,
      sourceOrderNo?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetListForSourceOrderDetail',
    required('Condition.SourceOrderId'),
    required('Condition.SourceOrderType'),
    optional('Condition.BillCode'),
    nonNull('Condition.Status'),
    optional('Condition.SourceOrderNo'),
    ...page,
  );
  updateStatusToEnd = this.post<Untyped, Untyped>('UpdateStatusToEnd');
  updateStatusToBackout = this.post<Untyped, Untyped>('UpdateStatusToBackout');
  getAppCarrierStatistics = this.get<[timeStart: string, timeEnd: string], Untyped>(
    'GetAppCarrierStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );
  entryPickUpQrCode = this.post<Untyped>('EntryPickUpQrCode');
  refreshQty = this.unanswered.postQuery<[id?: string]>('RefreshQty', nonNull('id'));
}
