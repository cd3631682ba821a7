/*
 * Describes the data of drivers and turns the endpoints under "Auth/Driver" into typed functions.
 * `DriverPapers` is what `getDriverDetail` answers and `createEnterpriseDriver` and
 * `updateDriverData` send back, each side adding its own dates and ids. The lists for the fleet,
 * for binding and for dispatch return smaller shapes, some of them picked from `DriverRow`. The
 * functions hold no state of their own: each call builds its query or JSON body from the arguments
 * and passes it to the inherited `send`.
 */
import type {
  AscriptionType,
  AuditState,
  DriverBzOrIdCardAuditEnum,
  DriverCreateChannel,
  OrderReceivStatusEnum,
  QualificationTypeEnum,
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

/** A driver of the fleet. */
export interface DriverRow {
  id: string;
  name: string;
  /** The driver's phone number. */
  loginAccountName: string;
  drivinglicenceType: string;
  headPicture: string;
  auditState: AuditState;
  auditState_Text: string;
  isStart: boolean;
}

/** A driver whom the enterprise can add to its fleet. */
export type OutsideDriver = Pick<
  DriverRow,
  'id' | 'name' | 'loginAccountName' | 'drivinglicenceType' | 'headPicture'
> & { score: number };

/** A driver who is, or can be, bound to a car. */
export type BindableDriver = Pick<DriverRow, 'id' | 'name' | 'loginAccountName' | 'headPicture'> &
  Partial<Pick<DriverRow, 'drivinglicenceType'>>;

/** A driver who may be dispatched. */
export interface DispatchDriver {
  /**
   * This shape names the id `driverId`, while `DriverRow` and the types picked from it use `id`.
   */
  driverId: string;
  driverName: string;
  phone: string;
  /** The phone number in the form that is shown. */
  phoneA: string;
  drivinglicenceType: string;
  /** The credit score. */
  socre: number;
  /** The plate of the car, or of the trailer, that the driver is bound to. */
  plateNumber: string;
}

/** The fields of a driver's certification, both in requests and in answers. Pictures are file ids. */
interface DriverPapers {
  loginAccountName: string;
  name: string;
  idNo: string;
  address: string;
  drivinglicenceType: string;
  drivinglicenceTypeID: string;
  idNoFaceURL: string;
  reverseOfIDCard: string;
  workQualificationURL: string;
  workQualificationNo: string;
  drivinglicenceURL: string;
  drivingBacklicenceURL: string;
  idNoAndDriverURL: string;
  driverPhotoURL: string;
  bankUrl: string;
  fileNumber: string;
  certificationAuthority: string;
  driverLicenseNumber: string;
  driverLicenseStrTime: string;
  driverLicenseEndTime: string;
  driverRegDate: string;
  workQualificationeEndTime: string;
  qualificationType: QualificationTypeEnum;
  propertyEnclosure: string;
  propertyEnclosureName: string;
  /** Send back the value that was read: the server refuses it if the record has changed since. */
  timestamp: string;
}

/**
 * The part that answers and requests have in common; `driverExtOutput` and `driverExtInput` add
 * the dates.
 */
interface DriverQualificationPapers {
  basicInformationUrl: string;
  bzRegistrationUrl: string;
  continuingEducationUrl: string;
  basicInformationPage: string;
  sincerityUrl: string;
  violationUrl: string;
  icQualificationUrl: string;
  icQualificationBackUrl: string;
  driverBzOrIdCardAudit: DriverBzOrIdCardAuditEnum;
}

export interface DriverDetail extends DriverPapers {
  id: string;
  isBelongLogin: boolean;
  ascriptionEnterpriseID: string;
  ascriptionType_Text: string;
  ascriptionTypeName: string;
  /**
   * Dates with `_Str` lose that ending in a request: this one is sent as `idCardStrTime`. The
   * licence dates in `DriverPapers` keep the same name in both directions.
   */
  idCardStrTime_Str: string;
  idCardEndTime_Str: string;
  qualificationType_Text: string;
  sex_Text: string;
  isStart: boolean;
  auditState: AuditState;
  auditState_Text: string;
  orderReceivStatus_Text: string;
  orderRate: string;
  /**
   * Can be missing in an answer, though `driverExtInput` must always be sent.
   */
  driverExtOutput?: DriverQualificationPapers & {
    continuingEducationStrTime_Str: string;
    continuingEducationEndTime_Str: string;
    sincerityAssessmentStrTime_Str: string;
    sincerityAssessmentEndTime_Str: string;
  };
}

/**
 * Fields that only `DriverDetail` has, such as `sex_Text` or `orderRate`, are not part of the
 * input.
 */
export interface CreateEnterpriseDriverInput extends DriverPapers {
  ascriptionType: AscriptionType;
  createChannel: DriverCreateChannel;
  orgCode: string;
  parentOrgcode: string;
  parentId: string;
  /** The promoter's code, or an empty text. */
  code: string;
  idCardStrTime: string;
  idCardEndTime: string;
  driverExtInput: DriverQualificationPapers & {
    continuingEducationStrTime: string;
    continuingEducationEndTime: string;
    sincerityAssessmentStrTime: string;
    sincerityAssessmentEndTime: string;
  };
}

/**
 * All fields of a new driver stay required, including `code` and `createChannel`, so a caller must
 * supply them for an update as well.
 */
export interface UpdateDriverInput extends CreateEnterpriseDriverInput {
  driverID: string;
  ascriptionEnterpriseID: string;
  /**
   * The literal type leaves callers no other value, and the compiler reports it if it is missing.
   */
  isCarrierOper: true;
}

/** How long a driver has driven for the platform, and his car. */
export interface DriverSupplement {
  countDuration: number;
  bindCarNumber: string;
}

export class DriverServiceProxy extends ServiceProxyBase {
  /**
   * Joined with the root and the method name at each call, as in
   * "/api/services/Auth/Driver/GetCurrentDriver".
   */
  protected readonly service = 'Auth/Driver';

  /**
   * The id goes into a JSON body, unlike `createAvailableCar` of the car service, which puts it in
   * the query.
   */
  createAvailableDriver = this.unanswered.post<{ driverID: string }>('CreateAvailableDriver');
  createEnterpriseDriver = this.unanswered.post<CreateEnterpriseDriverInput>('CreateEnterpriseDriver');
  /**
   * For the first 20 drivers with any state, `(undefined, null, 0, 20)` gives
   * "?SkipCount=0&MaxResultCount=20". Null as the state would throw, because its rule is
   * `nonNull`.
   */
  getAvailableDriverList = this.get<
    [auditState?: AuditState, text?: string | null, ...Page],
    Items<DriverRow>
  >('GetAvailableDriverList', nonNull('Condition.AuditState'), optional('Condition.Text'), ...page);
  getCurrentDriver = this.get('GetCurrentDriver');
  getDriverDetail = this.get<[driverID?: string], DriverDetail>('GetDriverDetail', nonNull('DriverID'));
  getNoUseDriverList = this.get<[text?: string | null, ...Page], Items<OutsideDriver>>(
    'GetNoUseDriverList',
    optional('Condition.Text'),
    ...page,
  );
  submitDriver = this.post<unknown>('SubmitDriver');
  /**
   * Expects an answer of true or false, whereas creating a driver goes through `unanswered` and
   * has no typed answer.
   */
  updateDriverData = this.post<UpdateDriverInput, boolean>('UpdateDriverData');
  updateDriverPass = this.unanswered.post<unknown>('UpdateDriverPass');
  updateDriverRefuse = this.unanswered.post<unknown>('UpdateDriverRefuse');
  /**
   * Takes a list, so a single driver is passed as an array with one id.
   */
  deleteAvailableDriver = this.post<{ ids: string[] }, boolean>('DeleteAvailableDriver');

  getAuditedEnterprise = this.get<
    [orgCode?: string | null, searchKey?: string | null, ascriptionEnterpriseID?: string | null, ...Page]
  >(
    'GetAuditedEnterprise',
    optional('Condition.orgCode'),
    optional('Condition.SearchKey'),
    optional('Condition.AscriptionEnterpriseID'),
    ...page,
  );

  /**
   * The small first letters in `orgCode` and `isStart` are part of the names that are sent, next
   * to `SearchKey` and `IsHead`. For example, `(null, true, null, null, false)` gives
   * "?Condition.isStart=true&Condition.IsHead=false".
   */
  getDriverEnterpriseet = this.get<
    [
      orgCode?: string | null,
      isStart?: boolean,
      searchKey?: string | null,
      ascriptionEnterpriseID?: string | null,
      isHead?: boolean,
      ...Page,
    ]
  >(
    'GetDriverEnterpriseet',
    optional('Condition.orgCode'),
    nonNull('Condition.isStart'),
    optional('Condition.SearchKey'),
    optional('Condition.AscriptionEnterpriseID'),
    nonNull('Condition.IsHead'),
    ...page,
  );

  /**
   * The drivers are wrapped in `listAvailableDriverOutput`, not in `items` as in the other typed
   * lists with pages. `isDai` is required and therefore forces the parameters before it to be
   * written out, if only as `undefined`.
   */
  getAvailableDriverByOrgCode = this.get<
    [
      key: string | null | undefined,
      bindPlateNumber: string | null | undefined,
      isHead: boolean | undefined,
      driveAge: number | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      ...Page,
    ],
    { listAvailableDriverOutput: DispatchDriver[] }
  >(
    'GetAvailableDriverByOrgCode',
    optional('Condition.Key'),
    optional('Condition.BindPlateNumber'),
    nonNull('Condition.IsHead'),
    optional('Condition.DriveAge'),
    required('Condition.IsDai'),
    optional('Condition.EnterpriseId'),
    ...page,
  );

  getCarrierDriverList = this.post<unknown>('GetCarrierDriverList');
  updateDriverDataAndPass = this.unanswered.post<unknown>('UpdateDriverDataAndPass');
  /**
   * `carId` comes second, so a search by car alone passes null or undefined as `searchKey`.
   */
  getDriverListBindByCarId = this.get<
    [searchKey?: string | null, carId?: string, ...Page],
    Items<BindableDriver>
  >('GetDriverListBindByCarId', optional('Condition.SearchKey'), nonNull('Condition.CarId'), ...page);
  wechatDriverList = this.post<unknown>('WechatDriverList');
  /**
   * Sent as a GET with both values in the query. Each is required, but an enum value of 0 passes,
   * because the check refuses just null and undefined.
   */
  updateOrderRateStatus = this.get<[driverId: string, orderReceivStatus: OrderReceivStatusEnum]>(
    'UpdateOrderRateStatus',
    required('DriverId'),
    required('orderReceivStatus'),
  );
  appDriverDetail = this.get<[id?: string], DriverSupplement>('AppDriverDetail', nonNull('Id'));
  /**
   * Returns the same rows as `getDriverListBindByCarId`, but has no search text, so `carId` is the
   * first argument here.
   */
  getBindDriverList = this.get<[carId?: string, ...Page], Items<BindableDriver>>(
    'GetBindDriverList',
    nonNull('Condition.CarId'),
    ...page,
  );
  /**
   * Either id can be left out on its own; with both missing the request has no query at all. The
   * answer is a bare array of entries that each carry an `error` text.
   */
  getImgTops = this.get<[driverId?: string, carId?: string], { error: string }[]>(
    'GetImgTops',
    nonNull('DriverId'),
    nonNull('CarId'),
  );
}
