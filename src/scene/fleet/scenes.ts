import { withSettings } from '../withSettings';

export const fleetScenes = {
  CarsScene: () => import('./car/CarsScene').then(m => m.CarsScene),
  DriverScene: () => import('./driver/DriverScene').then(m => m.DriverScene),
  RelationDriver: () => import('./car/RelationDriver').then(m => m.RelationDriver),
  AddRelationDriver: () => import('./car/AddRelationDriver').then(m => m.AddRelationDriver),
  CreateEnterpriseCar: () =>
    import('./car/CreateEnterpriseCar').then(m =>
      withSettings(
        m.CreateEnterpriseCar,
        'AuthFields',
        'CarIcOrBzAudit',
        'CarLoadUpper',
        'DesensitizationData',
        'DirverStatement',
        'ValidTotalMass',
      ),
    ),
  AddCardPage: () => import('./car/AddCardPage').then(m => m.AddCardPage),
  CreateEnterpriseDriver: () =>
    import('./driver/CreateEnterpriseDriver').then(m =>
      withSettings(m.CreateEnterpriseDriver, 'AuthFields', 'DesensitizationData', 'DriverIcOrBzAudit'),
    ),
  AddDriverPage: () => import('./driver/AddDriverPage').then(m => m.AddDriverPage),
};
