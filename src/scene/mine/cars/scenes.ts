import { coming } from '../../coming';

export const fleetScenes = {
  CarsScene: coming('车辆管理'),
  DriverScene: coming('司机管理'),
  RelationDriver: coming('关联司机'),
  AddRelationDriver: coming('添加关联司机'),
  CreateEnterpriseCar: coming('车辆认证'),
  AddCardPage: coming('添加车辆'),
  CreateEnterpriseDriver: coming('司机认证'),
  AddDriverPage: coming('添加司机'),
};
