import { coming } from '../../coming';

export const fleetScenes = {
  CarsScene: () => import('./car/CarsScene').then(m => m.CarsScene),
  DriverScene: coming('司机管理'),
  RelationDriver: coming('关联司机'),
  AddRelationDriver: coming('添加关联司机'),
  CreateEnterpriseCar: () => import('./car/CreateEnterpriseCar').then(m => m.CreateEnterpriseCar),
  AddCardPage: () => import('./car/AddCardPage').then(m => m.AddCardPage),
  CreateEnterpriseDriver: coming('司机认证'),
  AddDriverPage: coming('添加司机'),
};
