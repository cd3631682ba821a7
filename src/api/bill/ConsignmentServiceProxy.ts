import type {
  ConsignmentEvaluateVisibility,
  ConsignmentProcessStatus,
  ConsignmentSearchStatus,
  ExceptionReplyerStatus,
  ExceptionShipperStatus,
  ExceptionTypeEnum,
  GoodsUnitTypeEnum,
  InsuredSearchStatus,
  InvoiceStatusEnum,
  OrderIdentityEnum,
  PayStatusEnum,
  StatementSettlementStatusEnum,
  TransportStatusEnum,
  TransportStatusForDriver,
  VehiclesTypeOpenRange,
} from '../../enums/SharedEnums';
import {
  type Items,
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
} from '../ServiceProxyBase';
import type { TransportGoods, TransportTerms } from './OrderFields';
import type { TransportNodeInput } from './ReceiptServiceProxy';
import { type Search, search } from './Search';

/** A waybill in a list. */
export interface ConsignmentRow extends TransportGoods {
  id: string;
  billCode?: string;
  status: TransportStatusEnum | TransportStatusForDriver;
  status_Text: string;
  statusTime?: string;
  vehiclesType?: VehiclesTypeOpenRange;
  evaluateVisibility?: ConsignmentEvaluateVisibility;
  orderIdentity?: OrderIdentityEnum;
  driverName?: string;
  carNo?: string;
  carrierName?: string;
  insuredStatus_Text?: string;
  orderDate?: string;
  deliveryTime?: string;
  acceptanceTime?: string;
}

export interface ConsignmentDetail extends ConsignmentRow, TransportTerms {
  statusContent?: string;
  refuseReason?: string;
  /** The loaded amount. The next field is the amount that the receiver signed for. */
  loadingAmount?: number;
  acceptanceAmount?: number;
  deliveryContacts?: string;
  deliveryTel?: string;
  receivingContacts?: string;
  receivingTel?: string;
  /** Province, city and district, joined by "-". */
  receivingArea?: string;
  receivingTime?: string;
  arrivedTime?: string;
  carrierContacts?: string;
  carrierTel?: string;
  carrierOrderCode?: string;
  shipperName?: string;
  shipperContacts?: string;
  shipperTel?: string;
  driverMobileNo?: string;
  trailerNo?: string;
}

export interface ConsignmentProgress {
  orderIdentity: OrderIdentityEnum;
  items: {
    nodeName: string;
    nodeTime: string;
    describe: string;
    remark: string;
    refuseReason: string;
    attachs: string;
  }[];
}

/** The record of one of the four nodes of a transport. */
export interface TransportNodeRecord {
  node: TransportStatusEnum;
  transportTime: string;
  /** The number of the signed bill. Only the last node has one. */
  transportCode?: string;
  unitType?: GoodsUnitTypeEnum;
  unitAmount: number;
  tonNumber: number;
  /** File ids, joined by commas. */
  attachs?: string;
  remark?: string;
}

export interface AddCarrierAcceptanceInput {
  acceptanceCode: string;
  consignmentId: string;
  transportList: TransportNodeInput[];
}

/** The number of waybills in each state. */
export interface ConsignmentStatistics {
  waitAccept: number;
  goingLoad: number;
  loadable: number;
  onRoad: number;
  refused: number;
  acceptance: number;
  consignmentExceptionVisibleConfirmableCount: number;
}

/** The nodes that require a picture: 1 means required, everything else not. */
export interface PoundPicRequireSetting {
  requireLoadPoundPic?: number;
  requireUnLoadPoundPic?: number;
  requireGoingLoadPoundPic?: number;
  requireArrivedPoundPic?: number;
}

export interface ProcessSettingItem {
  currentStatus: ConsignmentProcessStatus;
  /** The smallest and the largest number of pictures, such as "1,3". */
  picMaxNum: string;
}

export interface UpdateReceiveAddressInput {
  consignmentID: string;
  receiveAddressInput: {
    provinceID: string;
    cityID: string;
    districtID: string;
    areaName: string;
    address: string;
    longitude: number | string;
    latitude: number | string;
  };
}

export interface ConsignmentAddress {
  recAddress: {
    provinceID: string;
    cityID: string;
    districtID: string;
    longitudes: number;
    latitudes: number;
  };
}

export class ConsignmentServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Consignment';

  addLoadTheTruckRecord = this.post<unknown>('AddLoadTheTruckRecord');
  addAcceptanceRecord = this.post<unknown>('AddAcceptanceRecord');
  addArrivedRecord = this.post<unknown>('AddArrivedRecord');
  addGoingLoadRecord = this.post<unknown>('AddGoingLoadRecord');
  getConsignmentProgress = this.get<[id?: string], ConsignmentProgress>(
    'GetConsignmentProgress',
    nonNull('id'),
  );
  getTransportInfo = this.get<[id?: string], TransportNodeRecord[]>('GetTransportInfo', nonNull('id'));

  getConsignmentListApp = this.get<
    [
      orderIdentity: OrderIdentityEnum | undefined,
      status: ConsignmentSearchStatus | undefined,
      insuredStatus: InsuredSearchStatus | undefined,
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
      settleStatus?: StatementSettlementStatusEnum,
      payStatus?: PayStatusEnum,
      projectName?: string | null,
      shipperName?: string | null,
      pickUpQrCode?: string | null,
      invoiceStatus?: InvoiceStatusEnum,
      ...Search,
    ],
    Items<ConsignmentRow>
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
    ...search,
  );

  getDetail = this.get<[id?: string], ConsignmentDetail>('GetDetail', nonNull('id'));

  getListForCarrierOrderDetail = this.get<
    [
      carrierOrderId: string | null | undefined,
      sourceOrderId: string | null | undefined,
      orderDateStart: string,
      orderDateEnd: string,
      queryContent?: string | null,
      status?: TransportStatusEnum,
      ...Page,
    ],
    Items<ConsignmentRow>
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

  updateAcceptance = this.post<unknown>('UpdateAcceptance');
  consignmentDestinationUpload = this.unanswered.post<unknown>('ConsignmentDestinationUpload');
  addCarrierAcceptance = this.post<AddCarrierAcceptanceInput, boolean>('AddCarrierAcceptance');
  getRunningConsignment = this.get('GetRunningConsignment');

  getListOfDriver = this.get<
    [
      consignmentStatus: TransportStatusEnum,
      queryKey?: string | null,
      latitude?: number,
      longitude?: number,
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

  addException = this.post<unknown>('AddException');
  updateExceptionToIgnore = this.post<
    { exceptionReply: string; consignmentId: string; exceptionId: string },
    boolean
  >('UpdateExceptionToIgnore');
  updateExceptionToNoGoods = this.post<{ consignmentId: string; exceptionId: string }, boolean>(
    'UpdateExceptionToNoGoods',
  );
  updateExceptionToShipperConfirm = this.post<{ exceptionId: string }, boolean>(
    'UpdateExceptionToShipperConfirm',
  );
  updateStatusToCarrierBackout = this.post<{ reason: string; consignmentId: string }, boolean>(
    'UpdateStatusToCarrierBackout',
  );
  getExceptionByConsignmentId = this.get<[id?: string]>('GetExceptionByConsignmentId', nonNull('id'));

  getExceptionManageList = this.get<
    [
      exceptionType: ExceptionTypeEnum | undefined,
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
      replyerStatus?: ExceptionReplyerStatus,
      shipperStatus?: ExceptionShipperStatus,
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

  getProcessSetting = this.get<[], Items<ProcessSettingItem>>('GetProcessSetting');
  getPoundPicRequireSetting = this.get<[], PoundPicRequireSetting>('GetPoundPicRequireSetting');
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
  getAppConsignmentStatistics = this.get<[timeStart: string, timeEnd: string], ConsignmentStatistics>(
    'GetAppConsignmentStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );
  updateReceiveAddress = this.post<UpdateReceiveAddressInput, boolean>('UpdateReceiveAddress');
  getConsignmentAddress = this.get<[cid?: string, code?: number], ConsignmentAddress>(
    'GetConsignmentAddress',
    nonNull('Cid'),
    nonNull('Code'),
  );
  changeDriver = this.post<unknown>('ChangeDriver');
  viaArrived = this.post<unknown>('ViaArrived');
  viaLoad = this.post<unknown>('ViaLoad');
  getTrackAddress = this.get<[], string>('GetTrackAddress');
}
