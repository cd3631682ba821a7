export const authScenes = {
  Auth: () => import('./Auth').then(m => m.Auth),
  BrokerEnterpriseAuth: () => import('./BrokerEnterpriseAuth').then(m => m.BrokerEnterpriseAuth),
  CarrierEnterpriseAuth: () => import('./CarrierEnterpriseAuth').then(m => m.CarrierEnterpriseAuth),
  NaturalPersonAuth: () => import('./NaturalPersonAuth').then(m => m.NaturalPersonAuth),
};
