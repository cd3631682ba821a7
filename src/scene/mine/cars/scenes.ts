import { coming } from '../../coming';

export const fleetScenes = {
  CarsScene: () => import('./car/CarsScene').then(m => m.CarsScene),
  DriverScene: coming('司机管理'),
  RelationDriver: () => import('./car/RelationDriver').then(m => m.RelationDriver),
  AddRelationDriver: () => import('./car/AddRelationDriver').then(m => m.AddRelationDriver),
  CreateEnterpriseCar: () => import('./car/CreateEnterpriseCar').then(m => m.CreateEnterpriseCar),
  AddCardPage: () => import('./car/AddCardPage').then(m => m.AddCardPage),
  CreateEnterpriseDriver: coming('司机认证'),
  AddDriverPage: coming('添加司机'),
};
