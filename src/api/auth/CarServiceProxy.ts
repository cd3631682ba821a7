import {
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class CarServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Car';

  getCarDetail = this.get<[carId?: string], Untyped>('GetCarDetail', nonNull('CarId'));
  getCurrentCar = this.get('GetCurrentCar');
  submitCar = this.post<Untyped>('SubmitCar');
  submitCarHead = this.post<Untyped>('SubmitCarHead');
  updateCarPass = this.unanswered.post<Untyped>('UpdateCarPass');
  updateCarRefuse = this.unanswered.post<Untyped>('UpdateCarRefuse');
  updateCarHeadDataAndCarPass = this.post<Untyped>('UpdateCarHeadDataAndCarPass');
  createEnterpriseCar = this.unanswered.post<Untyped>('CreateEnterpriseCar');
  getAvailableCarList = this.get<
    [
      auditState?: string,
      searchType?: string,
      searchVal?: string | null,
      isHead?: boolean | null,
      text?: string | null,
      carAscriptionType?: string,
      carType?: string | null,
      createChannel?: string,
      bindDriverName?: string | null,
      ...Page,
    ],
    Untyped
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
  getNoUseCarList = this.get<[plateNumber?: string | null, ...Page], Untyped>(
    'GetNoUseCarList',
    optional('Condition.PlateNumber'),
    ...page,
  );
  createAvailableCar = this.unanswered.postQuery<[carID?: string]>('CreateAvailableCar', nonNull('carID'));
  getCombox = this.get<[isHead?: boolean | null, filterKey?: string | null, ...Page]>(
    'GetCombox',
    optional('Condition.IsHead'),
    optional('Condition.FilterKey'),
    ...page,
  );
  deleteAvailableCar = this.post<Untyped, Untyped>('DeleteAvailableCar');
  updateCarStatus = this.unanswered.post<Untyped>('UpdateCarStatus');
  updateCarData = this.post<Untyped, Untyped>('UpdateCarData');
  updateCarHeadData = this.post<Untyped>('UpdateCarHeadData');
  getAvailableCarByOrgCode = this.get<
    [
      key: string | null | undefined,
      driverId: string | null | undefined,
      isHead: boolean | undefined,
      availableCarAscriptionType: string | undefined,
      carAge: string | null | undefined,
      carTypeName: string | null | undefined,
      isDai: boolean,
      enterpriseId?: string | null,
      ...Page,
    ],
    Untyped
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
  createCarBind = this.unanswered.post<Untyped>('CreateCarBind');
  unBindCar = this.unanswered.post<Untyped>('UnBindCar');
  updateCarDataAndCarPass = this.post<Untyped>('UpdateCarDataAndCarPass');
  wechatCarList = this.post<Untyped>('WechatCarList');
  carJump = this.get<[carId?: string]>('CarJump', nonNull('carId'));
  getDriverTeamOfCarList = this.get('GetDriverTeamOfCarList');
  getDriverTeamAllCarr = this.get<[key?: string | null, driverId?: string | null, isHead?: boolean, ...Page]>(
    'GetDriverTeamAllCarr',
    optional('Condition.Key'),
    optional('Condition.DriverId'),
    nonNull('Condition.IsHead'),
    ...page,
  );
  getCarApprovedLoadCapacity = this.get<[id?: string]>('GetCarApprovedLoadCapacity', nonNull('id'));
  getDriverBindCar = this.post<Untyped>('GetDriverBindCar');
  getDriverGuaCar = this.post('GetDriverGuaCar');
}
