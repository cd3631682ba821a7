import type {
  BillType,
  CarrierOrderMode,
  CarrierOrderSearchStatus,
  CarrierOrderStatus,
  ExpectInsuredSearchStatus,
  OrderIdentityEnum,
  ScrambleStatusEnum,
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
import type { DispatchAnswer, DispatchInput, TruckListItem } from './Dispatch';
import type { OrderFields } from './OrderFields';
import { type Search, search } from './Search';

/** A carrier order: the part of a goods source that one carrier transports. */
export interface CarrierOrderRecord extends OrderFields {
  status?: CarrierOrderStatus;
  status_Text?: string;
  /** Whether the user's enterprise is the shipper or the carrier. */
  orderIdentity?: OrderIdentityEnum;
  publicMode?: ScrambleStatusEnum;
  assignor?: string;
  carrierName?: string;
  carrierContacts?: string;
  carrierTel?: string;
  assignableQty?: number;
  containTaxPrice?: number;
  startAreaName?: string;
  endAreaName?: string;
}

export interface AssignTruckOfExceptionInput {
  truckList: TruckListItem[];
  /** The id of the carrier order. */
  carrierId: string;
  exceptionId: string;
}

export interface CarrierStatistics {
  waittingDispatch: number;
  dispatching: number;
  refused: number;
  finish: number;
}

export class CarrierOrderServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/CarrierOrder';

  assignTurck = this.post<DispatchInput, DispatchAnswer>('AssignTurck');
  assignTruckOfException = this.post<AssignTruckOfExceptionInput, DispatchAnswer>('AssignTruckOfException');

  getListForApp = this.get<
    [
      orderIdentity: OrderIdentityEnum | undefined,
      status: CarrierOrderSearchStatus | undefined,
      carrierOrderMode: CarrierOrderMode | undefined,
      insuredStatus: ExpectInsuredSearchStatus | undefined,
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
      ...Search,
    ],
    Items<CarrierOrderRecord>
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
    ...search,
  );

  getDetail = this.get<[id?: string], CarrierOrderRecord>('GetDetail', nonNull('id'));
  getCarrierOrderDetailForException = this.get<[id?: string], CarrierOrderRecord>(
    'GetCarrierOrderDetailForException',
    nonNull('id'),
  );

  getListForSourceOrderDetail = this.get<
    [
      sourceOrderId: string,
      sourceOrderType: BillType,
      billCode?: string | null,
      status?: CarrierOrderStatus,
      sourceOrderNo?: string | null,
      ...Page,
    ],
    Items<CarrierOrderRecord>
  >(
    'GetListForSourceOrderDetail',
    required('Condition.SourceOrderId'),
    required('Condition.SourceOrderType'),
    optional('Condition.BillCode'),
    nonNull('Condition.Status'),
    optional('Condition.SourceOrderNo'),
    ...page,
  );

  updateStatusToEnd = this.post<{ carrierOrderId: string }, boolean>('UpdateStatusToEnd');
  updateStatusToBackout = this.post<{ reason: string; carrierOrderId: string }, boolean>(
    'UpdateStatusToBackout',
  );
  getAppCarrierStatistics = this.get<[timeStart: string, timeEnd: string], CarrierStatistics>(
    'GetAppCarrierStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );
  entryPickUpQrCode = this.post<unknown>('EntryPickUpQrCode');
  refreshQty = this.unanswered.postQuery<[id?: string]>('RefreshQty', nonNull('id'));
}
