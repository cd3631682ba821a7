import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class ScrambleServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Scramble';

  carrierOrderToScramble = this.post<Untyped, Untyped>('CarrierOrderToScramble');
  closeScramble = this.post<Untyped, Untyped>('CloseScramble');
  closeShipperScramble = this.post<Untyped, Untyped>('CloseShipperScramble');
  createScramble = this.post<Untyped, Untyped>('CreateScramble');
  getScrambleList = this.get<
    [
      driverLongitude: string | null | undefined,
      driverLatitude: string | null | undefined,
      queryKey: string | null | undefined,
      vehiclesType: string | undefined,
      timeStart: string,
      timeEnd: string,
      ...Page,
    ]
  >(
    'GetScrambleList',
    optional('Condition.DriverLongitude'),
    optional('Condition.DriverLatitude'),
    optional('Condition.QueryKey'),
    nonNull('Condition.VehiclesType'),
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...page,
  );
  getScrambleDetail = this.get<[id?: string]>('GetScrambleDetail', nonNull('id'));
  getSourceOrderScramble = this.get<[sourceOrderId?: string]>(
    'GetSourceOrderScramble',
    nonNull('sourceOrderId'),
  );
  getCarrierOrderScramble = this.get<[carrierOrderId?: string]>(
    'GetCarrierOrderScramble',
    nonNull('carrierOrderId'),
  );
  submitScramble = this.post<Untyped, Untyped>('SubmitScramble');
  reOpenSourceOrderScramble = this.post<Untyped, Untyped>('ReOpenSourceOrderScramble');
  driverScramble = this.post<Untyped>('DriverScramble');
  driverScrambleConFirm = this.post<Untyped, Untyped>('DriverScrambleConFirm');
  driverScrambleRefused = this.post<Untyped, Untyped>('DriverScrambleRefused');
  getDriverScrambleListByBillId = this.post<Untyped, Untyped>('GetDriverScrambleListByBillId');
  getDriverScrambleListByDriverId = this.post<Untyped>('GetDriverScrambleListByDriverId');
}
