/*
 * Describes the server calls around scrambles: opening and closing them, listing them, and
 * handling the reservations that drivers make. The class holds no logic of its own. When an
 * instance is created, field initialisers call the inherited `get` and `post` and keep the
 * functions they return. For reads, the tuple type names the arguments and the markers name the
 * query keys, and the two are matched by position. A change to one must therefore be made to the
 * other at the same place.
 */
import type {
  BillType,
  DriverScrambleStatus,
  GoodsUnitTypeEnum,
  VehiclesType,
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
import type { SourcePublishInput } from './SourceOrderServiceProxy';

/** A driver's reservation of a public order. */
export interface DriverScrambleRecord {
  id: string;
  status: DriverScrambleStatus;
  status_Text?: string;
  driverName: string;
  driverMobileNo: string;
  plateNumber: string;
  trailerPlateNumber?: string;
  carType: string;
  carryCapacity: number;
  creationTime: string;
  carId: string;
  sourceOrderCode?: string;
}

export interface DriverScrambleListInput {
  /**
   * The filter is nested inside the body here. The lists built with `get` spell it flat instead,
   * in keys such as `Condition.TimeStart`.
   */
  condition: { scrambleInfoId: string };
  /**
   * Counts records, not pages: with 20 records per page, the third page starts at 40.
   */
  skipCount: number;
  maxResultCount: number;
}

export interface CarrierOrderToScrambleInput {
  carrierOrderId: string;
  price: number;
  planQty: number;
  publishUnitType: GoodsUnitTypeEnum;
}

export interface ReOpenScrambleInput {
  sourceOrderId: string;
  price: number;
  /**
   * Text is accepted here, while `SourcePublishInput` takes only a number for its quantity.
   */
  publishQty: number | string;
  publishUnitType: GoodsUnitTypeEnum;
}

export interface CloseScrambleInput {
  /**
   * `closeScramble` and `closeShipperScramble` both take this shape, so the compiler does not
   * notice if one is called in place of the other.
   */
  billId: string;
  billType: BillType;
}

/** Makes a driver's reservation with this car. */
export interface SubmitScrambleInput {
  carId: string;
  plateNumber: string;
  qty: number;
  /**
   * This and the next field are both plain strings, so swapping them still compiles.
   */
  scrambleId: string;
  driverScrambleId: string;
  /** File ids, joined by commas. */
  scramblePicStr: string;
  carType: string;
  comment: string;
}

export class ScrambleServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Scramble';

  carrierOrderToScramble = this.post<CarrierOrderToScrambleInput, boolean>('CarrierOrderToScramble');
  closeScramble = this.post<CloseScrambleInput, boolean>('CloseScramble');
  closeShipperScramble = this.post<CloseScrambleInput, boolean>('CloseShipperScramble');
  createScramble = this.post<SourcePublishInput, boolean>('CreateScramble');

  /**
   * The first four filters may be undefined but cannot be left out, because the two times after
   * them are mandatory. Longitude comes before latitude.
   */
  getScrambleList = this.get<
    [
      driverLongitude: string | null | undefined,
      driverLatitude: string | null | undefined,
      queryKey: string | null | undefined,
      vehiclesType: VehiclesType | undefined,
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

  /**
   * No answer type is named, so the default of `get` applies.
   */
  getScrambleDetail = this.get<[id?: string]>('GetScrambleDetail', nonNull('id'));
  getSourceOrderScramble = this.get<[sourceOrderId?: string]>(
    'GetSourceOrderScramble',
    nonNull('sourceOrderId'),
  );
  getCarrierOrderScramble = this.get<[carrierOrderId?: string]>(
    'GetCarrierOrderScramble',
    nonNull('carrierOrderId'),
  );
  submitScramble = this.post<SubmitScrambleInput, boolean>('SubmitScramble');
  reOpenSourceOrderScramble = this.post<ReOpenScrambleInput, boolean>('ReOpenSourceOrderScramble');
  /**
   * With `unknown` as the input type, the compiler accepts any body.
   */
  driverScramble = this.post<unknown>('DriverScramble');
  driverScrambleConFirm = this.post<{ driverScrambleId: string }, boolean>('DriverScrambleConFirm');
  driverScrambleRefused = this.post<{ driverScrambleId: string }, boolean>('DriverScrambleRefused');
  getDriverScrambleListByBillId = this.post<DriverScrambleListInput, Items<DriverScrambleRecord>>(
    'GetDriverScrambleListByBillId',
  );
  getDriverScrambleListByDriverId = this.post<unknown>('GetDriverScrambleListByDriverId');
}
