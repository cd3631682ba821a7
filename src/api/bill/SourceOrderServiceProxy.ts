import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class SourceOrderServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SourceOrder';

  computeDistance = this.get<
    [startLongitude: string, startLatitude: string, endLongitude: string, endLatitude: string],
    Untyped
  >(
    'ComputeDistance',
    required('StartLongitude'),
    required('StartLatitude'),
    required('EndLongitude'),
    required('EndLatitude'),
  );
  createOrder = this.post<Untyped, Untyped>('CreateOrder');
  createOrderMulti = this.post<Untyped>('CreateOrderMulti');
  deleteSourceOrder = this.get<[id: string], Untyped>('DeleteSourceOrder', required('id'));
  getDetail = this.get<[id: string], Untyped>('GetDetail', required('id'));
  getDetailForAgainCreate = this.get<[id: string], Untyped>('GetDetailForAgainCreate', required('id'));
  getSourceOrderList = this.get<
    [
      queryKey: string | null | undefined,
      implementWay: string | undefined,
      status: string | undefined,
      billDateStart: string,
      billDateEnd: string,
      tabStatus?: string,
      promoterName?: string | null,
      sourceOrderNo?: string | null,
      projectName?: string | null,
      shipperName?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetSourceOrderList',
    optional('Condition.QueryKey'),
    nonNull('Condition.ImplementWay'),
    nonNull('Condition.Status'),
    required('Condition.BillDateStart'),
    required('Condition.BillDateEnd'),
    nonNull('Condition.TabStatus'),
    optional('Condition.PromoterName'),
    optional('Condition.SourceOrderNo'),
    optional('Condition.ProjectName'),
    optional('Condition.ShipperName'),
    ...page,
  );
  assignCarrier = this.post<Untyped, Untyped>('AssignCarrier');
  delegatePlatform = this.post<Untyped, Untyped>('DelegatePlatform');
  editOrder = this.post<Untyped, Untyped>('EditOrder');
  getAvailableEnterpriseList = this.get<
    [billId: string, billType: string, projectId: string | null | undefined, isDaifa: boolean],
    Untyped
  >(
    'GetAvailableEnterpriseList',
    required('BillId'),
    required('BillType'),
    optional('ProjectId'),
    required('IsDaifa'),
  );
  assginTurck = this.post<Untyped, Untyped>('AssginTurck');
  updateStatusToEnd = this.post<Untyped, Untyped>('UpdateStatusToEnd');
  updateStatusToUnpublished = this.post<Untyped, Untyped>('UpdateStatusToUnpublished');
  getAgEnclosureURL = this.get<[sourceOrderid?: string], Untyped>(
    'GetAgEnclosureURL',
    nonNull('SourceOrderid'),
  );
  getSourceOrderViaList = this.get<[sourceOrderid?: string]>(
    'GetSourceOrderViaList',
    nonNull('SourceOrderid'),
  );
}
