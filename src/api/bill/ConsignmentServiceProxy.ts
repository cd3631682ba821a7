import type { TransportStatusEnum } from '../../model/enums/SharedEnums';
import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

/** The limits of one step of a transport. */
export interface ProcessSetting {
  currentStatus: TransportStatusEnum;
  /** The least and the most pictures, as "1,3". */
  picMaxNum: string;
}

export class ConsignmentServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Consignment';

  addLoadTheTruckRecord = this.post<Untyped>('AddLoadTheTruckRecord');
  addAcceptanceRecord = this.post<Untyped>('AddAcceptanceRecord');
  addArrivedRecord = this.post<Untyped>('AddArrivedRecord');
  addGoingLoadRecord = this.post<Untyped>('AddGoingLoadRecord');
  getConsignmentProgress = this.get<[id?: string], Untyped>('GetConsignmentProgress', nonNull('id'));
  getTransportInfo = this.get<[id?: string], Untyped>('GetTransportInfo', nonNull('id'));
  getConsignmentListApp = this.get<
    [
      orderIdentity: string | undefined,
      status: string | undefined,
      insuredStatus: string | undefined,
      promoterName: string | null | undefined,
      code: string | null | undefined,
      statusTimeBegin: string | null | undefined,
      statusTimeEnd: string | null | undefined,
      timeStart: string,
      timeEnd: string,
      consignmentNo?: string | null,
      carrierOrderCode?: string | null,
      acceptanceCode?: string | null,
      showLoadingAmount?: string | null,
      showAcceptanceAmount?: string | null,
      settleStatus?: string,
      payStatus?: string,
      projectName?: string | null,
      shipperName?: string | null,
      pickUpQrCode?: string | null,
      invoiceStatus?: string,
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
    'GetConsignmentListApp',
    nonNull('Condition.OrderIdentity'),
    nonNull('Condition.Status'),
    nonNull('Condition.InsuredStatus'),
    optional('Condition.PromoterName'),
    optional('Condition.Code'),
    optional('Condition.StatusTimeBegin'),
    optional('Condition.StatusTimeEnd'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.ConsignmentNo'),
    optional('Condition.CarrierOrderCode'),
    optional('Condition.AcceptanceCode'),
    optional('Condition.ShowLoadingAmount'),
    optional('Condition.ShowAcceptanceAmount'),
    nonNull('Condition.SettleStatus'),
    nonNull('Condition.PayStatus'),
    optional('Condition.ProjectName'),
    optional('Condition.ShipperName'),
    optional('Condition.PickUpQrCode'),
    nonNull('Condition.InvoiceStatus'),
    optional('Condition.SortBy'),
    nonNull('Condition.SortWay'),
    optional('Condition.FieldName'),
    nonNull('Condition.SearchType'),
    optional('Condition.QueryVal1'),
    optional('Condition.QueryVal2'),
    ...page,
  );
  getDetail = this.get<[id?: string], Untyped>('GetDetail', nonNull('id'));
  getListForCarrierOrderDetail = this.get<
    [
      carrierOrderId: string | null | undefined,
      sourceOrderId: string | null | undefined,
      orderDateStart: string,
      orderDateEnd: string,
      queryContent?: string | null,
      status?: string,
      ...Page,
    ],
    Untyped
  >(
    'GetListForCarrierOrderDetail',
    optional('Condition.CarrierOrderId'),
    optional('Condition.SourceOrderId'),
    required('Condition.OrderDateStart'),
    required('Condition.OrderDateEnd'),
    optional('Condition.QueryContent'),
    nonNull('Condition.Status'),
    ...page,
  );
  updateAcceptance = this.post<Untyped>('UpdateAcceptance');
  consignmentDestinationUpload = this.unanswered.post<Untyped>('ConsignmentDestinationUpload');
  addCarrierAcceptance = this.post<Untyped, Untyped>('AddCarrierAcceptance');
  getRunningConsignment = this.get('GetRunningConsignment');
  getListOfDriver = this.get<
    [
      consignmentStatus: string,
      queryKey?: string | null,
      latitude?: string,
      longitude?: string,
      isRunningOnly?: boolean,
      ...Page,
    ]
  >(
    'GetListOfDriver',
    required('Condition.ConsignmentStatus'),
    optional('Condition.QueryKey'),
    nonNull('Condition.Latitude'),
    nonNull('Condition.Longitude'),
    nonNull('Condition.IsRunningOnly'),
    ...page,
  );
  addException = this.post<Untyped>('AddException');
  updateExceptionToIgnore = this.post<Untyped, Untyped>('UpdateExceptionToIgnore');
  updateExceptionToNoGoods = this.post<Untyped, Untyped>('UpdateExceptionToNoGoods');
  updateExceptionToShipperConfirm = this.post<Untyped, Untyped>('UpdateExceptionToShipperConfirm');
  updateStatusToCarrierBackout = this.post<Untyped, Untyped>('UpdateStatusToCarrierBackout');
  getExceptionByConsignmentId = this.get<[id?: string], Untyped>(
    'GetExceptionByConsignmentId',
    nonNull('id'),
  );
  getExceptionManageList = this.get<
    [
      exceptionType: string | undefined,
      driverName: string | null | undefined,
      driverMobileNo: string | null | undefined,
      plateNumber: string | null | undefined,
      sourceOrderCode: string | null | undefined,
      carrierName: string | null | undefined,
      shipperName: string | null | undefined,
      billCode: string | null | undefined,
      billDateStart: string,
      billDateEnd: string,
      timeStart: string,
      timeEnd: string,
      exceptionContent?: string | null,
      replyerStatus?: string,
      shipperStatus?: string,
      queryKey?: string | null,
      ...Page,
    ]
  >(
    'GetExceptionManageList',
    nonNull('Condition.ExceptionType'),
    optional('Condition.DriverName'),
    optional('Condition.DriverMobileNo'),
    optional('Condition.PlateNumber'),
    optional('Condition.SourceOrderCode'),
    optional('Condition.CarrierName'),
    optional('Condition.ShipperName'),
    optional('Condition.BillCode'),
    required('Condition.BillDateStart'),
    required('Condition.BillDateEnd'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    optional('Condition.ExceptionContent'),
    nonNull('Condition.ReplyerStatus'),
    nonNull('Condition.ShipperStatus'),
    optional('Condition.QueryKey'),
    ...page,
  );
  getProcessSetting = this.get<[], { items: ProcessSetting[] }>('GetProcessSetting');
  getPoundPicRequireSetting = this.get<[], Untyped>('GetPoundPicRequireSetting');
  getHomeOrderStatisticSplit = this.get<[timeStart: string, timeEnd: string]>(
    'GetHomeOrderStatisticSplit',
    required('TimeStart'),
    required('TimeEnd'),
  );
  getPcConsignmentCount = this.get<[timeStart: string, timeEnd: string]>(
    'GetPcConsignmentCount',
    required('TimeStart'),
    required('TimeEnd'),
  );
  getAppConsignmentStatistics = this.get<[timeStart: string, timeEnd: string], Untyped>(
    'GetAppConsignmentStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );
  updateReceiveAddress = this.post<Untyped, Untyped>('UpdateReceiveAddress');
  getConsignmentAddress = this.get<[cid?: string, code?: string], Untyped>(
    'GetConsignmentAddress',
    nonNull('Cid'),
    nonNull('Code'),
  );
  changeDriver = this.post<Untyped>('ChangeDriver');
  viaArrived = this.post<Untyped>('ViaArrived');
  viaLoad = this.post<Untyped>('ViaLoad');
  getTrackAddress = this.get<[], Untyped>('GetTrackAddress');
}
