import { AuthApi } from '../../api/AuthApi';
import type { CarDetail, CarRow, OutsideCar } from '../../api/auth/CarServiceProxy';
import { Router } from '../../platform/Router';
import type { FleetKind, Outsiders } from './FleetKind';

const service = AuthApi.getCarService;

export const carFleet: FleetKind<CarRow, CarDetail> & Outsiders<OutsideCar> = {
  name: '车辆',
  texts: { saving: '加载中...', saved: '已提交审核', removed: '操作成功!' },
  idOf: ({ carID }) => carID,
  getList: ({ search, skip, take }) =>
    service().getAvailableCarList(
      /* auditState */ undefined,
      /* searchType */ 'none',
      /* searchVal */ undefined,
      /* isHead */ undefined,
      search,
      /* carAscriptionType */ 'none',
      /* carType */ undefined,
      /* createChannel */ 'none',
      /* bindDriverName */ undefined,
      skip,
      take,
    ),
  getDetail: ({ id }) => service().getCarDetail(id),
  remove: ids => service().deleteAvailableCar({ ids }),
  getOutside: ({ search, skip, take }) => service().getNoUseCarList(search, skip, take),
  add: ({ id }) => service().createAvailableCar(id),
  openForm: params => Router.push('CreateEnterpriseCar', params),
  openAdding: updateList => Router.push('AddCardPage', { updateList }),
};
