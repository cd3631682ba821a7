import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class DriverServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Driver';

  createAvailableDriver = this.unanswered.post<Untyped>('CreateAvailableDriver');
  createEnterpriseDriver = this.unanswered.post<Untyped>('CreateEnterpriseDriver');
  getAvailableDriverList = this.get<[auditState?: string, text?: string | null, ...Page], Untyped>(
    'GetAvailableDriverList',
    nonNull('Condition.AuditState'),
    optional('Condition.Text'),
    ...page,
  );
  getCurrentDriver = this.get('GetCurrentDriver');
  getDriverDetail = this.get<[driverID?: string], Untyped>('GetDriverDetail', nonNull('DriverID'));
  getNoUseDriverList = this.get<[text?: string | null, ...Page], Untyped>(
    'GetNoUseDriverList',
    optional('Condition.Text'),
    ...page,
  );
  submitDriver = this.post<Untyped>('SubmitDriver');
  updateDriverData = this.post<Untyped, Untyped>('UpdateDriverData');
  updateDriverPass = this.unanswered.post<Untyped>('UpdateDriverPass');
  updateDriverRefuse = this.unanswered.post<Untyped>('UpdateDriverRefuse');
  deleteAvailableDriver = this.post<Untyped, Untyped>('DeleteAvailableDriver');
  getAuditedEnterprise = this.get<
    [orgCode?: string | null, searchKey?: string | null, ascriptionEnterpriseID?: string | null, ...Page]
  >(
    'GetAuditedEnterprise',
    optional('Condition.orgCode'),
    optional('Condition.SearchKey'),
    optional('Condition.AscriptionEnterpriseID'),
    ...page,
  );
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
  getAvailableDriverByOrgCode = this.get<
    [
      key: string | null | undefined,
      bindPlateNumber: string | null | undefined,
      isHead: boolean | undefined,
      driveAge: string | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      ...Page,
    ],
    Untyped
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
  getCarrierDriverList = this.post<Untyped>('GetCarrierDriverList');
  updateDriverDataAndPass = this.unanswered.post<Untyped>('UpdateDriverDataAndPass');
  getDriverListBindByCarId = this.get<[searchKey?: string | null, carId?: string, ...Page], Untyped>(
    'GetDriverListBindByCarId',
    optional('Condition.SearchKey'),
    nonNull('Condition.CarId'),
    ...page,
  );
  wechatDriverList = this.post<Untyped>('WechatDriverList');
  updateOrderRateStatus = this.get<[driverId: string, orderReceivStatus: string]>(
    'UpdateOrderRateStatus',
    required('DriverId'),
    required('orderReceivStatus'),
  );
  appDriverDetail = this.get<[id?: string], Untyped>('AppDriverDetail', nonNull('Id'));
  getBindDriverList = this.get<[carId?: string, ...Page], Untyped>(
    'GetBindDriverList',
    nonNull('Condition.CarId'),
    ...page,
  );
  getImgTops = this.get<[driverId?: string, carId?: string], Untyped>(
    'GetImgTops',
    nonNull('DriverId'),
    nonNull('CarId'),
  );
}
