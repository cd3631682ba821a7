import { AuthApi } from '../../api/AuthApi';
import type { DriverDetail, DriverRow, OutsideDriver } from '../../api/auth/DriverServiceProxy';
import { Router } from '../../platform/Router';
import type { FleetKind, Outsiders } from './FleetKind';

const service = AuthApi.getDriverServiceProxyService;

export const driverFleet: FleetKind<DriverRow, DriverDetail> & Outsiders<OutsideDriver> = {
  name: '司机',
  texts: { saving: '正在上传...', removed: '移除成功!' },
  idOf: ({ id }) => id,
  getList: ({ search, skip, take }) => service().getAvailableDriverList(undefined, search, skip, take),
  getDetail: ({ id }) => service().getDriverDetail(id),
  remove: ids => service().deleteAvailableDriver({ ids }),
  getOutside: ({ search, skip, take }) => service().getNoUseDriverList(search, skip, take),
  add: ({ id }) => service().createAvailableDriver({ driverID: id }),
  openForm: params => Router.push('CreateEnterpriseDriver', params),
  openAdding: updateList => Router.push('AddDriverPage', { updateList }),
};
