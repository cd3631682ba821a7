import { Account } from './auth/Account';
import { AreaService } from './auth/Area';
import { DataDictionary } from './auth/DataDictionary';
import { FeedBack } from './auth/FeedBack';
import { Login } from './auth/Login';
import { Role } from './auth/Role';
import { SysConfigService } from './auth/SysConfigService';
import { VerifyCodeService } from './auth/VerifyCodeService';
import { Consignment } from './bill/Consignment';
import { MessageService } from './bill/MessageService';
import { PatternSet } from './bill/PatternSet';
import { Setting } from './bill/Setting';
import { WalletView } from './payCenter/WalletView';
import type { Service } from './Service';

export const services: Record<string, Service> = {
  'Auth/Account': Account,
  'Auth/Area': AreaService,
  'Auth/DataDictionary': DataDictionary,
  'Auth/FeedBack': FeedBack,
  'Auth/Login': Login,
  'Auth/Role': Role,
  'Auth/SysConfigService': SysConfigService,
  'Auth/VerifyCodeService': VerifyCodeService,
  'Bill/Consignment': Consignment,
  'Bill/MessageService': MessageService,
  'Bill/PatternSet': PatternSet,
  'Bill/Setting': Setting,
  'PayCenter/WalletView': WalletView,
};

/** What the app asks before anybody has logged in; a dead token does no harm here. */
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
