import type { OilCardStatus } from '../../model/enums/SharedEnums';
import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export interface OilCard {
  id: string;
  status: OilCardStatus;
  cardNum: string;
  cardBalance: number;
  totalBalance: number;
  /** Who issued the card. */
  agentName: string;
}

export class OilCardServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/OilCard';

  driverOilCard = this.post('DriverOilCard');
  createDriverOilCard = this.post<Untyped, Untyped>('CreateDriverOilCard');
  openMyCompanyOilCard = this.post('OpenMyCompanyOilCard');
  getMyOilCard = this.get<[belong?: string | null], OilCard>('GetMyOilCard', optional('Belong'));
  getMyConsumeUrl = this.get('GetMyConsumeUrl');
  updateMyMobileRetry = this.post<Untyped>('UpdateMyMobileRetry');
  updatePayPassword = this.post<Untyped>('UpdatePayPassword');
  validPayPassword = this.postQuery<[password?: string | null], Untyped>(
    'ValidPayPassword',
    optional('password'),
  );
  getTransferOrderList = this.get<
    [
      cardNum: string,
      depositWay?: string,
      depositChannel?: string,
      status?: string,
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
      depositWay: string | undefined,
      depositChannel: string | undefined,
      status: string | undefined,
      tradeStartTime: string | null | undefined,
      tradeEndTime: string | null | undefined,
      oilCardNum: string,
      ...Page,
    ],
    Untyped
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
      status?: string,
      payStatus?: string,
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
  getOwnOilCardList = this.get<[cardNum?: string | null, ...Page], Untyped>(
    'GetOwnOilCardList',
    optional('Condition.CardNum'),
    ...page,
  );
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
  findOilCardPwd = this.unanswered.post<Untyped>('FindOilCardPwd');
}
