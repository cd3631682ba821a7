/*
 * Merges the service tables of the separate folders into one lookup by service name, and lists
 * apart from it the endpoint paths that can be called without a login. The merge runs once, when
 * the module is loaded. An entry of the set is a service name and an endpoint name joined by a
 * slash, so Auth/Login and PostLogin give Auth/Login/PostLogin.
 */
import type { Service } from './Service';
import { accountServices } from './services/account/services';
import { authServices } from './services/auth/services';
import { billsServices } from './services/bills/services';
import { carrierServices } from './services/carrier/services';
import { fleetServices } from './services/fleet/services';
import { mineServices } from './services/mine/services';
import { payServices } from './services/pay/services';
import { settingsServices } from './services/settings/services';
import { sourceServices } from './services/source/services';

const families = [
  accountServices,
  mineServices,
  settingsServices,
  authServices,
  sourceServices,
  carrierServices,
  fleetServices,
  billsServices,
  payServices,
];

/** All services by name. Several folders may each have some endpoints of the same service. */
export const services: Record<string, Service> = {};
for (const [name, { get, post }] of families.flatMap(Object.entries<Service>)) {
  const whole = services[name];
  // Spreading undefined adds nothing, so the first folder that brings a name needs no special
  // case. A later folder adds its endpoints to those already there. If two folders define the same
  // endpoint of one service, the one further down in the list wins.
  services[name] = { get: { ...whole?.get, ...get }, post: { ...whole?.post, ...post } };
}

/** The endpoints that need no login. */
export const openEndpoints = new Set([
  'Auth/Account/FindPwd',
  'Auth/Account/RegisterAccount',
  'Auth/Area/GetTreeArea',
  'Auth/DataDictionary/GetEnums',
  'Auth/File/GetBankIconFile',
  'Auth/HelpCenterServer/GetHelpCenterUrl',
  'Auth/Login/GetCodeTypeKey',
  'Auth/Login/GetWxOpenId',
  'Auth/Login/LoginOut',
  'Auth/Login/PostLogin',
  'Auth/Login/WxLogin',
  'Auth/Promoter/GetPromoterSetting',
  'Auth/Promoter/ValidatePromoterCodeAndRetrunInfos',
  'Auth/SysConfigService/GetSysConfig',
  'Auth/VerifyCodeService/CheckVerifyCode',
  'Auth/VerifyCodeService/SendVerifyCode',
  'Bill/PatternSet/GetAppInfo',
  'Bill/Setting/GetFormatSetting',
  'Bill/Setting/GetLogisticsSetting',
  'Bill/Setting/GetSettingByTop',
  'Bill/Setting/GetSettingFields',
]);
