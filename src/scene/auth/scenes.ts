import { coming } from '../coming';

export const authScenes = {
  Auth: coming('认证类型'),
  BrokerEnterpriseAuth: coming('货主认证'),
  CarrierEnterpriseAuth: coming('承运认证'),
  NaturalPersonAuth: coming('自然人认证'),
};
