import type { AuditState } from '../../enums/AuthEnums';
import { list, nonNull, optional, type Page, page, required, ServiceProxyBase } from '../ServiceProxyBase';

export class DriverTeamServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/DriverTeam';

  addDriverTeam = this.unanswered.get('AddDriverTeam');
  isExitDriverTeam = this.get('IsExitDriverTeam');
  getAppDriverTeamList = this.get<[auditState?: AuditState, searchKey?: string | null, ...Page]>(
    'GetAppDriverTeamList',
    nonNull('Condition.AuditState'),
    optional('Condition.SearchKey'),
    ...page,
  );
  getDriverTeamAudteStatusList = this.get<[searchKey?: string | null, auditState?: AuditState, ...Page]>(
    'GetDriverTeamAudteStatusList',
    optional('Condition.SearchKey'),
    nonNull('Condition.AuditState'),
    ...page,
  );
  updateDriverStatus = this.get<[driverId: string, auditState: AuditState]>(
    'UpdateDriverStatus',
    required('DriverId'),
    required('AuditState'),
  );
  getDriverTeamInfo = this.get<[driverId?: string[] | null, isDefaultReceiver?: boolean]>(
    'GetDriverTeamInfo',
    list('DriverId'),
    nonNull('IsDefaultReceiver'),
  );
  applyDriverTeam = this.unanswered.post<unknown>('ApplyDriverTeam');
  isExitDriverApplyTeam = this.get<[driverTeamId?: string]>('IsExitDriverApplyTeam', nonNull('driverTeamId'));
  isApplyTeamDriver = this.get('IsApplyTeamDriver');
  getAvailableDriverTeam = this.get<[driverId: string, driverTeamId: string]>(
    'GetAvailableDriverTeam',
    required('DriverId'),
    required('DriverTeamId'),
  );
  getAuditingCount = this.get('GetAuditingCount');
  unbindDriverTeam = this.unanswered.post<unknown>('UnbindDriverTeam');
  unbindDriverTeamByDriver = this.unanswered.post<unknown>('UnbindDriverTeamByDriver');
  unbindDriverTeamByTeam = this.unanswered.post<unknown>('UnbindDriverTeamByTeam');
  getDriverQuitDetail = this.get<[driverId: string, driverTeamId: string]>(
    'GetDriverQuitDetail',
    required('DriverId'),
    required('DriverTeamId'),
  );
  getDrverTeamList = this.get<[auditState: AuditState, ...Page]>(
    'GetDrverTeamList',
    required('Condition.AuditState'),
    ...page,
  );
  insertDriverCollection = this.unanswered.post<unknown>('InsertDriverCollection');
  getDriverCollection = this.get<[driverId?: string]>('GetDriverCollection', nonNull('driverId'));
}
