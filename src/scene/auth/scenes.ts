import { withSettings } from '../withSettings';

export const authScenes = {
  Auth: () => import('./Auth').then(m => withSettings(m.Auth, 'Logistics')),
  BrokerEnterpriseAuth: () =>
    import('./BrokerEnterpriseAuth').then(m => withSettings(m.BrokerEnterpriseAuth, 'AuthFields')),
  CarrierEnterpriseAuth: () =>
    import('./CarrierEnterpriseAuth').then(m => withSettings(m.CarrierEnterpriseAuth, 'AuthFields')),
  NaturalPersonAuth: () =>
    import('./NaturalPersonAuth').then(m => withSettings(m.NaturalPersonAuth, 'AuthFields')),
};
