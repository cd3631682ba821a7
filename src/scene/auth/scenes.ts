import { withSettings } from '../withSettings';

export const authScenes = {
  Auth: () => import('./Auth').then(m => withSettings(m.Auth)),
  BrokerEnterpriseAuth: () =>
    import('./BrokerEnterpriseAuth').then(m => withSettings(m.BrokerEnterpriseAuth)),
  CarrierEnterpriseAuth: () =>
    import('./CarrierEnterpriseAuth').then(m => withSettings(m.CarrierEnterpriseAuth)),
  NaturalPersonAuth: () => import('./NaturalPersonAuth').then(m => withSettings(m.NaturalPersonAuth)),
};
