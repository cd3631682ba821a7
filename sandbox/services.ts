import { Account } from './auth/Account';
import { AreaService } from './auth/Area';
import { ContainerService } from './auth/ContainerService';
import { DataDictionary } from './auth/DataDictionary';
import { Enterprise } from './auth/Enterprise';
import { FeedBack } from './auth/FeedBack';
import { File } from './auth/File';
import { HelpCenterServer } from './auth/HelpCenterServer';
import { Login } from './auth/Login';
import { Promoter } from './auth/Promoter';
import { Role } from './auth/Role';
import { SysConfigService } from './auth/SysConfigService';
import { VerifyCodeService } from './auth/VerifyCodeService';
import { Agreement } from './bill/Agreement';
import { Consignment } from './bill/Consignment';
import { MessageService } from './bill/MessageService';
import { OilCard } from './bill/OilCard';
import { PatternSet } from './bill/PatternSet';
import { Setting } from './bill/Setting';
import { Wallet } from './payCenter/Wallet';
import { WalletView } from './payCenter/WalletView';
import type { Service } from './Service';

export const services: Record<string, Service> = {
  'Auth/Account': Account,
  'Auth/Area': AreaService,
  'Auth/ContainerService': ContainerService,
  'Auth/DataDictionary': DataDictionary,
  'Auth/Enterprise': Enterprise,
  'Auth/FeedBack': FeedBack,
  'Auth/File': File,
  'Auth/HelpCenterServer': HelpCenterServer,
  'Auth/Login': Login,
  'Auth/Promoter': Promoter,
  'Auth/Role': Role,
  'Auth/SysConfigService': SysConfigService,
  'Auth/VerifyCodeService': VerifyCodeService,
  'Bill/Agreement': Agreement,
  'Bill/Consignment': Consignment,
  'Bill/MessageService': MessageService,
  'Bill/OilCard': OilCard,
  'Bill/PatternSet': PatternSet,
  'Bill/Setting': Setting,
  'PayCenter/Wallet': Wallet,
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
