import type {
  CarrierOrderStatus,
  ConsignmentAbnormalSearchStatus,
  ExceptionReplyerStatus,
  ExceptionShipperStatus,
  ExceptionTypeEnum,
  TransportStatusEnum,
  TransportStatusForDriver,
} from '../../enums/SharedEnums';
import { type Items, nonNull, optional, required, ServiceProxyBase } from '../ServiceProxyBase';
import type { TransportGoods } from './OrderFields';
import { type Search, search } from './Search';

interface ExceptionRow extends TransportGoods {
  billCode: string;
  goodsUnit_txt?: string;
  carrierName: string;
  driverName?: string;
  plateNumber?: string;
}

/** A problem that a driver reported, with the answers of the carrier and of the shipper. */
export interface DriverException extends ExceptionRow {
  id: string;
  consignmentId: string;
  consignmentStatus: TransportStatusEnum;
  consignmentStatus_Text: string;
  replyerStatus: ExceptionReplyerStatus;
  replyerStatus_Text: string;
  shipperConfirmStatus: ExceptionShipperStatus;
  exceptionType_Text: string;
  exceptionContent: string;
  exceptionTime: string;
  orderDate: string;
  sourceOrderCode: string;
  carrierOrderCode: string;
  driverMobileNo: string;
  trailerNo?: string;
  replyTime?: string;
  replyer?: string;
  exceptionReply?: string;
}

export interface CarrierOrderException extends ExceptionRow {
  carrierOrderId: string;
  status: CarrierOrderStatus;
  status_Text: string;
  createTime: string;
}

export interface ConsignmentException extends ExceptionRow {
  consignmentId: string;
  status: TransportStatusEnum | TransportStatusForDriver;
  status_Text: string;
  creationTime: string;
  /** Whether the user may use 撤销 and 一键签收. */
  revocable: boolean;
  signable: boolean;
}

export class AbnormalServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Abnormal';

  carrierOrderAbnormalList = this.get<
    [timeStart: string, timeEnd: string, ...Search],
    Items<CarrierOrderException>
  >('CarrierOrderAbnormalList', required('Condition.TimeStart'), required('Condition.TimeEnd'), ...search);

  consignmentAbnormalList = this.get<
    [status: ConsignmentAbnormalSearchStatus | undefined, timeStart: string, timeEnd: string, ...Search],
    Items<ConsignmentException>
  >(
    'ConsignmentAbnormalList',
    nonNull('Condition.Status'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...search,
  );

  getDriverExceptionList = this.get<
    [
      exceptionType: ExceptionTypeEnum | undefined,
      billDateStart: string | null | undefined,
      billDateEnd: string | null | undefined,
      replyerStatus: ExceptionReplyerStatus | undefined,
      shipperStatus: ExceptionShipperStatus | undefined,
      timeStart: string,
      timeEnd: string,
      ...Search,
    ],
    Items<DriverException>
  >(
    'GetDriverExceptionList',
    nonNull('Condition.ExceptionType'),
    optional('Condition.BillDateStart'),
    optional('Condition.BillDateEnd'),
    nonNull('Condition.ReplyerStatus'),
    nonNull('Condition.ShipperStatus'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...search,
  );
}
