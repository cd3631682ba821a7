/*
 * Describes the data of cars and turns the endpoints under "Auth/Car" into typed functions. Each
 * function is built by the inherited `get`, `post` or `postQuery` while the proxy is constructed,
 * and sends its request when it is called. `CarPapers` is the common part of what `getCarDetail`
 * reads and what `createEnterpriseCar` and `updateCarData` write, but weights, sizes and some
 * dates have other names in each direction. For queries, arguments and rules are matched by
 * position.
 */
import type {
  AscriptionType,
  AuditState,
  AvailableCarAscriptionTypeEnum,
  CarAscriptionType,
  CarBzOrIdCardAuditEunm,
  CarCreateChannel,
  CarListSearchTypeEnum,
} from '../../enums/AuthEnums';
import {
  type Items,
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
} from '../ServiceProxyBase';

/** A car of the fleet. */
export interface CarRow {
  id: string;
  carID: string;
  plateNumber: string;
  auditState: AuditState;
  auditState_Text: string;
}

/** A car that the enterprise can add to its fleet. */
export type OutsideCar = Pick<CarRow, 'id' | 'plateNumber'>;

/** A car or trailer that may be dispatched. */
export interface DispatchCar {
  carId: string;
  plateNumber: string;
  carType: string;
  /** In tonnes. */
  carryCapacity?: number;
  /** The id of the driver who is bound to it. */
  driverId: string;
}

/** The fields of a car's certification, both in requests and in answers. Pictures are file ids. */
interface CarPapers {
  drivinglicenseURL: string;
  drivingBacklicenseUrl: string;
  drivingBacklicenseAttachUrl: string;
  carUrl: string;
  registrationCertificate: string;
  roadTransportCertificateURL: string;
  plateNumber: string;
  transportationlicenseNo: string;
  operationlicenseNo: string;
  carTypeID: string;
  carType: string;
  plateTypeID: string;
  plateType: string;
  colorID: string;
  color: string;
  ascriptionType: AscriptionType;
  isHead: boolean;
  curbWeight: string;
  belonger: string;
  natureOfUsage: string;
  certificationAuthority: string;
  registrationDate: string;
  dateOfIssue: string;
  fileNumber: string;
  vin: string;
  engineNo: string;
  houserName: string;
  carBrand: string;
  registerLocal: string;
  energyTypeName: string;
  energyTypeId: string;
  driverStatementIDs: string[];
  /** Send back the value that was read: the server refuses it if the record has changed since. */
  timestamp: string;
}

/**
 * Shared by `carExtOutput` and `carExtInput`, which each add the dates under their own names.
 */
interface CarTransportPapers {
  carRoadTransportCertificateBackUrl: string;
  agentCardUrl: string;
  verificationAndTechnologyUrl: string;
  icRoadTransportCertificateUrl: string;
  icRoadTransportCertificateBackUrl: string;
  carBzOrIdCardAudit: CarBzOrIdCardAuditEunm;
}

/** Weights in kilograms and sizes in millimetres, as texts. */
export interface CarDetail extends CarPapers {
  id: string;
  isBelongLogin: boolean;
  ascriptionEnterpriseID: string;
  ascriptionType_Text: string;
  ascriptionTypeName: string;
  /**
   * The `Show` fields return in an input without that ending: `carryCapacityShow` is sent as
   * `carryCapacity`. Spreading a detail into an input therefore does not carry them over.
   */
  carryCapacityShow: string;
  totalMassShow: string;
  approvedLoadCapacityShow: string;
  carWidthShow: string;
  carLengthShow: string;
  carHeightShow: string;
  /**
   * Dates ending in `_Str` are likewise sent without the ending, here as
   * `transportationlicenseEndTime`.
   */
  transportationlicenseEndTime_Str: string;
  drivinglicenseEndTime_Str: string;
  vehicleCondition_Text: string;
  isStart: boolean;
  auditState: AuditState;
  auditState_Text: string;
  /**
   * May be absent in an answer, while `carExtInput` is required in a request, so a form needs
   * starting values for these fields.
   */
  carExtOutput?: CarTransportPapers & {
    annualReviewStrTime_Str: string;
    annualReviewEndTime_Str: string;
    roadTransportCertificateStrTime_Str: string;
  };
}

export interface CreateEnterpriseCarInput extends CarPapers {
  createChannel: CarCreateChannel;
  orgCode: string;
  parentOrgcode: string;
  parentId: string;
  carryCapacity: string;
  totalMass: string;
  approvedLoadCapacity: string;
  carWidth: string;
  carLength: string;
  carHeight: string;
  transportationlicenseEndTime: string;
  drivinglicenseEndTime: string;
  carExtInput: CarTransportPapers & {
    annualReviewStrTime: string;
    annualReviewEndTime: string;
    roadTransportCertificateStrTime: string;
  };
}

/**
 * Takes over every field of a new car as required, so an update carries the full record and not
 * just the changed fields.
 */
export interface UpdateCarInput extends CreateEnterpriseCarInput {
  carId: string;
  ascriptionEnterpriseID: string;
}

export interface CarBinding {
  carId: string;
  driverId: string;
}

export class CarServiceProxy extends ServiceProxyBase {
  /**
   * Read when a request is sent, not when the functions below are built. The objects from
   * `unanswered` find it through their prototype.
   */
  protected readonly service = 'Auth/Car';

  /**
   * `getCarDetail('7')` requests "Auth/Car/GetCarDetail?CarId=7". Without an id the parameter is
   * left out, and null throws.
   */
  getCarDetail = this.get<[carId?: string], CarDetail>('GetCarDetail', nonNull('CarId'));
  /**
   * Without type arguments the answer is `unknown`, so a caller must narrow it before use.
   */
  getCurrentCar = this.get('GetCurrentCar');
  /**
   * With `unknown` as the input type, the compiler does not check what is sent.
   */
  submitCar = this.post<unknown>('SubmitCar');
  submitCarHead = this.post<unknown>('SubmitCarHead');
  updateCarPass = this.unanswered.post<unknown>('UpdateCarPass');
  updateCarRefuse = this.unanswered.post<unknown>('UpdateCarRefuse');
  updateCarHeadDataAndCarPass = this.post<unknown>('UpdateCarHeadDataAndCarPass');
  createEnterpriseCar = this.unanswered.post<CreateEnterpriseCarInput>('CreateEnterpriseCar');

  /**
   * The order of the rules must follow the order of the parameters. The compiler compares only how
   * they treat null and undefined, so swapping `SearchVal` and `Text` would compile and send each
   * value under the other's name. For example, `(undefined, undefined, 'A1', false)` gives
   * "?Condition.SearchVal=A1&Condition.IsHead=false".
   */
  getAvailableCarList = this.get<
    [
      auditState?: AuditState,
      searchType?: CarListSearchTypeEnum,
      searchVal?: string | null,
      isHead?: boolean | null,
      text?: string | null,
      carAscriptionType?: CarAscriptionType,
      carType?: string | null,
      createChannel?: CarCreateChannel,
      bindDriverName?: string | null,
      ...Page,
    ],
    Items<CarRow>
  >(
    'GetAvailableCarList',
    nonNull('Condition.AuditState'),
    nonNull('Condition.SearchType'),
    optional('Condition.SearchVal'),
    optional('Condition.IsHead'),
    optional('Condition.Text'),
    nonNull('Condition.CarAscriptionType'),
    optional('Condition.CarType'),
    nonNull('Condition.CreateChannel'),
    optional('Condition.BindDriverName'),
    ...page,
  );

  getNoUseCarList = this.get<[plateNumber?: string | null, ...Page], Items<OutsideCar>>(
    'GetNoUseCarList',
    optional('Condition.PlateNumber'),
    ...page,
  );
  /**
   * The id travels in the query, so the request has no body and no content type.
   */
  createAvailableCar = this.unanswered.postQuery<[carID?: string]>('CreateAvailableCar', nonNull('carID'));
  getCombox = this.get<[isHead?: boolean | null, filterKey?: string | null, ...Page]>(
    'GetCombox',
    optional('Condition.IsHead'),
    optional('Condition.FilterKey'),
    ...page,
  );
  deleteAvailableCar = this.post<{ ids: string[] }, boolean>('DeleteAvailableCar');
  updateCarStatus = this.unanswered.post<unknown>('UpdateCarStatus');
  updateCarData = this.post<UpdateCarInput, boolean>('UpdateCarData');
  updateCarHeadData = this.post<unknown>('UpdateCarHeadData');

  /**
   * The parameters up to `isDai` have no question mark because TypeScript allows no required
   * parameter after an optional one; callers write `undefined` for those they don't need. `isDai`
   * must be given, and false counts as given. A `carAge` of 0 is sent too, since just null and
   * undefined are left out.
   */
  getAvailableCarByOrgCode = this.get<
    [
      key: string | null | undefined,
      driverId: string | null | undefined,
      isHead: boolean | undefined,
      availableCarAscriptionType: AvailableCarAscriptionTypeEnum | undefined,
      carAge: number | null | undefined,
      carTypeName: string | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      ...Page,
    ],
    DispatchCar[]
  >(
    'GetAvailableCarByOrgCode',
    optional('Condition.Key'),
    optional('Condition.DriverId'),
    nonNull('Condition.IsHead'),
    nonNull('Condition.AvailableCarAscriptionType'),
    optional('Condition.CarAge'),
    optional('Condition.CarTypeName'),
    required('Condition.IsDai'),
    optional('Condition.EnterpriseId'),
    ...page,
  );

  getDriverCar = this.get('GetDriverCar');
  createCarBind = this.unanswered.post<CarBinding>('CreateCarBind');
  unBindCar = this.unanswered.post<CarBinding>('UnBindCar');
  updateCarDataAndCarPass = this.post<unknown>('UpdateCarDataAndCarPass');
  wechatCarList = this.post<unknown>('WechatCarList');
  /**
   * The name is sent exactly as written: `carId` here, but `CarId` in `getCarDetail`.
   */
  carJump = this.get<[carId?: string]>('CarJump', nonNull('carId'));
  getDriverTeamOfCarList = this.get('GetDriverTeamOfCarList');

  /**
   * `isHead` may be left out but not be null, unlike the two texts before it. False is sent and is
   * not the same as leaving it out.
   */
  getDriverTeamAllCarr = this.get<[key?: string | null, driverId?: string | null, isHead?: boolean, ...Page]>(
    'GetDriverTeamAllCarr',
    optional('Condition.Key'),
    optional('Condition.DriverId'),
    nonNull('Condition.IsHead'),
    ...page,
  );

  getCarApprovedLoadCapacity = this.get<[id?: string]>('GetCarApprovedLoadCapacity', nonNull('id'));
  getDriverBindCar = this.post<unknown>('GetDriverBindCar');
  /**
   * The input type is `void`: called without an argument, `JSON.stringify` yields undefined and
   * the POST has neither body nor content type.
   */
  getDriverGuaCar = this.post('GetDriverGuaCar');
}
