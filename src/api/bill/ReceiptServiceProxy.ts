import type {
  GoodsUnitTypeEnum,
  OrderIdentityEnum,
  ReceiptFilterStatus,
  ReceiptStatusEnum,
  SourceOrderPattern,
  TransportStatusEnum,
} from '../../enums/SharedEnums';
import { type Items, nonNull, optional, required, ServiceProxyBase } from '../ServiceProxyBase';
import type { ContainerLine } from './Dispatch';
import type { TransportGoods } from './OrderFields';
import { type Search, search } from './Search';

/** A return bill: the driver's proof of delivery. It has the id of its waybill. */
export interface ReceiptRow extends TransportGoods {
  consignmentId: string;
  receiptStatus: ReceiptStatusEnum;
  orderIdentity: OrderIdentityEnum;
  lastModificationTime: string;
  /** If false, it cannot be confirmed, and `blockReason` says why. */
  isAllowFinish: boolean;
  blockReason: string;
  driverName: string;
  carNo: string;
  carrierName: string;
}

export interface ReceiptDetail {
  unitType: GoodsUnitTypeEnum;
  unitName: string;
  proportion?: number;
  goodsName: string;
  refusedReason: string;
  carNo: string;
  driverName: string;
  orderPattern: SourceOrderPattern;
  containerList: ContainerLine[];
}

/** A node of a transport, corrected or confirmed by the user. */
export interface TransportNodeInput {
  node: TransportStatusEnum;
  transportTime: string;
  tonNumber: number | string;
  unitAmount: number | string;
  /** File ids, joined by commas. */
  attachs: string;
  comment: string;
  serialNumber: number;
  remark?: string;
}

/** Missing fields keep their stored values. */
export interface ConfirmReceiptInput {
  consignmentId: string;
  /** The number of the signed bill. */
  acceptanceCode: string;
  transportList: TransportNodeInput[];
  containerList?: ContainerLine[];
  remark?: string;
}

export interface RefuseReceiptInput {
  consignmentId: string;
  refusedReason: string;
}

export interface ReceiptStatistics {
  unconfirmed: number;
  rejected: number;
  finish: number;
}

export class ReceiptServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Receipt';

  updateStatusToCarrierRefusing = this.post<RefuseReceiptInput, boolean>('UpdateStatusToCarrierRefusing');
  updateStatusToShipperRefusing = this.post<RefuseReceiptInput, boolean>('UpdateStatusToShipperRefusing');
  updateStatusToCarrierConfirm = this.post<ConfirmReceiptInput, boolean>('UpdateStatusToCarrierConfirm');
  updateStatusToShipperConfirm = this.post<ConfirmReceiptInput, boolean>('UpdateStatusToShipperConfirm');
  getDetail = this.get<[consignmentId?: string], ReceiptDetail>('GetDetail', nonNull('consignmentId'));
  getAppReceiptStatistics = this.get<[timeStart: string, timeEnd: string], ReceiptStatistics>(
    'GetAppReceiptStatistics',
    required('TimeStart'),
    required('TimeEnd'),
  );

  getReceiptList = this.get<
    [
      orderIdentity: OrderIdentityEnum | undefined,
      filterStatus: ReceiptFilterStatus | undefined,
      orderDate_Start: string | null | undefined,
      orderDate_End: string | null | undefined,
      projectName: string | null | undefined,
      timeStart: string,
      timeEnd: string,
      consignmentNo?: string | null,
      acceptanceCode?: string | null,
      shipperName?: string | null,
      pickUpQrCode?: string | null,
      ...Search,
    ],
    Items<ReceiptRow>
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
    ...search,
  );

  getReceiptWaitSolveCount = this.get<[timeStart: string, timeEnd: string]>(
    'GetReceiptWaitSolveCount',
    required('TimeStart'),
    required('TimeEnd'),
  );
}
