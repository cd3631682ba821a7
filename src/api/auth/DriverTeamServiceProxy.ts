import {
  list,
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class DriverTeamServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/DriverTeam';

  addDriverTeam = this.unanswered.get('AddDriverTeam');
  isExitDriverTeam = this.get('IsExitDriverTeam');
  getAppDriverTeamList = this.get<[auditState?: string, searchKey?: string | null, ...Page]>(
    'GetAppDriverTeamList',
    nonNull('Condition.AuditState'),
    optional('Condition.SearchKey'),
    ...page,
  );
  getDriverTeamAudteStatusList = this.get<[searchKey?: string | null, auditState?: string, ...Page]>(
    'GetDriverTeamAudteStatusList',
    optional('Condition.SearchKey'),
    nonNull('Condition.AuditState'),
    ...page,
  );
  updateDriverStatus = this.get<[driverId: string, auditState: string]>(
    'UpdateDriverStatus',
    required('DriverId'),
    required('AuditState'),
  );
  getDriverTeamInfo = this.get<[driverId?: string[] | null, isDefaultReceiver?: boolean]>(
    'GetDriverTeamInfo',
    list('DriverId'),
    nonNull('IsDefaultReceiver'),
  );
  applyDriverTeam = this.unanswered.post<Untyped>('ApplyDriverTeam');
  isExitDriverApplyTeam = this.get<[driverTeamId?: string]>('IsExitDriverApplyTeam', nonNull('driverTeamId'));
  isApplyTeamDriver = this.get('IsApplyTeamDriver');
  getAvailableDriverTeam = this.get<[driverId: string, driverTeamId: string]>(
    'GetAvailableDriverTeam',
    required('DriverId'),
    required('DriverTeamId'),
  );
  getAuditingCount = this.get('GetAuditingCount');
  unbindDriverTeam = this.unanswered.post<Untyped>('UnbindDriverTeam');
  unbindDriverTeamByDriver = this.unanswered.post<Untyped>('UnbindDriverTeamByDriver');
  unbindDriverTeamByTeam = this.unanswered.post<Untyped>('UnbindDriverTeamByTeam');
  getDriverQuitDetail = this.get<[driverId: string, driverTeamId: string]>(
    'GetDriverQuitDetail',
    required('DriverId'),
    required('DriverTeamId'),
  );
  getDrverTeamList = this.get<[auditState: string, ...Page]>(
    'GetDrverTeamList',
    required('Condition.AuditState'),
    ...page,
  );
  insertDriverCollection = this.unanswered.post<Untyped>('InsertDriverCollection');
  getDriverCollection = this.get<[driverId?: string]>('GetDriverCollection', nonNull('driverId'));
}
