import type {
  OilCardConsumePayStatus,
  OilCardConsumeStatus,
  OilCardDepositChannel,
  OilCardDepositWay,
  OilCardStatus,
  OilCardTransferStatus,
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

export interface OilCard {
  id: string;
  status: OilCardStatus;
  totalBalance: number;
  cardBalance: number;
  agentName: string;
  cardNum: string;
}

export interface OilCardOrder {
  depositWay: OilCardDepositWay;
  transferAmount?: number;
  transactionStatus: OilCardTransferStatus;
  status_Text: string;
  transferSerialNum: string;
  tradeTime: string;
}

export class OilCardServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/OilCard';

  driverOilCard = this.post('DriverOilCard');
  createDriverOilCard = this.post<{ driverId: string; belong: string }, boolean>('CreateDriverOilCard');
  openMyCompanyOilCard = this.post('OpenMyCompanyOilCard');
  getMyOilCard = this.get<[belong?: string | null], OilCard | null>('GetMyOilCard', optional('Belong'));
  getMyConsumeUrl = this.get('GetMyConsumeUrl');
  updateMyMobileRetry = this.post<unknown>('UpdateMyMobileRetry');
  updatePayPassword = this.post<unknown>('UpdatePayPassword');
  validPayPassword = this.postQuery<[password?: string | null], { isSuccess: boolean; message: string }>(
    'ValidPayPassword',
    optional('password'),
  );

  getTransferOrderList = this.get<
    [
      cardNum: string,
      depositWay?: OilCardDepositWay,
      depositChannel?: OilCardDepositChannel,
      status?: OilCardTransferStatus,
      tradeStartTime?: string | null,
      tradeEndTime?: string | null,
      ...Page,
    ]
  >(
    'GetTransferOrderList',
    required('Condition.CardNum'),
    nonNull('Condition.DepositWay'),
    nonNull('Condition.DepositChannel'),
    nonNull('Condition.Status'),
    optional('Condition.TradeStartTime'),
    optional('Condition.TradeEndTime'),
    ...page,
  );

  getMyOilCardOrderList = this.get<
    [
      depositWay: OilCardDepositWay | undefined,
      depositChannel: OilCardDepositChannel | undefined,
      status: OilCardTransferStatus | undefined,
      tradeStartTime: string | null | undefined,
      tradeEndTime: string | null | undefined,
      oilCardNum: string,
      ...Page,
    ],
    Items<OilCardOrder>
  >(
    'GetMyOilCardOrderList',
    nonNull('Condition.DepositWay'),
    nonNull('Condition.DepositChannel'),
    nonNull('Condition.Status'),
    optional('Condition.TradeStartTime'),
    optional('Condition.TradeEndTime'),
    required('Condition.OilCardNum'),
    ...page,
  );

  getOilCardConsumeList = this.get<
    [
      status?: OilCardConsumeStatus,
      payStatus?: OilCardConsumePayStatus,
      cardNum?: string | null,
      startTime?: string | null,
      endTime?: string | null,
      truckerId?: string | null,
      ...Page,
    ]
  >(
    'GetOilCardConsumeList',
    nonNull('Condition.Status'),
    nonNull('Condition.PayStatus'),
    optional('Condition.CardNum'),
    optional('Condition.StartTime'),
    optional('Condition.EndTime'),
    optional('Condition.TruckerId'),
    ...page,
  );

  getOwnOilCardList = this.get<
    [cardNum?: string | null, ...Page],
    Items<{ agentName: string; balance: number; cardNum: string }>
  >('GetOwnOilCardList', optional('Condition.CardNum'), ...page);
  getOwnOilCard = this.get('GetOwnOilCard');

  getStations = this.get<
    [driverLongitude?: string | null, driverLatitude?: string | null, si_id?: string, ...Page]
  >(
    'GetStations',
    optional('Condition.DriverLongitude'),
    optional('Condition.DriverLatitude'),
    nonNull('Condition.si_id'),
    ...page,
  );

  driverConsume = this.get<
    [
      driverId: string | undefined,
      si_id: string,
      car_no: string,
      fuel_no?: string | null,
      money?: string | null,
    ]
  >(
    'DriverConsume',
    nonNull('DriverId'),
    required('si_id'),
    required('car_no'),
    optional('fuel_no'),
    optional('money'),
  );

  getConsumeDetail = this.get<[orderId: string]>('GetConsumeDetail', required('OrderId'));
  getTransferOrderDetail = this.get<[orderId: string]>('GetTransferOrderDetail', required('OrderId'));
  findOilCardPwd = this.unanswered.post<unknown>('FindOilCardPwd');
}
