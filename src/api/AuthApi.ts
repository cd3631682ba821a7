import { AccountServiceProxy } from './auth/AccountServiceProxy';
import { AreaServiceProxy } from './auth/AreaServiceProxy';
import { CarServiceProxy } from './auth/CarServiceProxy';
import { CategoryServiceProxy } from './auth/CategoryServiceProxy';
import { ContactAddressServiceProxy } from './auth/ContactAddressServiceProxy';
import { ContactPersonServiceProxy } from './auth/ContactPersonServiceProxy';
import { ContactUnitServiceProxy } from './auth/ContactUnitServiceProxy';
import { ContainerServiceServiceProxy } from './auth/ContainerServiceServiceProxy';
import { DataDictionaryServiceProxy } from './auth/DataDictionaryServiceProxy';
import { DriverServiceProxy } from './auth/DriverServiceProxy';
import { EnterpriseServiceProxy } from './auth/EnterpriseServiceProxy';
import { FeedBackServiceProxy } from './auth/FeedBackServiceProxy';
import { FileServiceProxy } from './auth/FileServiceProxy';
import { GoodsServiceProxy } from './auth/GoodsServiceProxy';
import { GoodUnitInTypeServiceProxy } from './auth/GoodUnitInTypeServiceProxy';
import { HelpCenterServerServiceProxy } from './auth/HelpCenterServerServiceProxy';
import { LoginServiceProxy } from './auth/LoginServiceProxy';
import { OurContactServiceServiceProxy } from './auth/OurContactServiceServiceProxy';
import { ProjectsServiceProxy } from './auth/ProjectsServiceProxy';
import { PromoterServiceProxy } from './auth/PromoterServiceProxy';
import { RoleServiceProxy } from './auth/RoleServiceProxy';
import { StaffServiceProxy } from './auth/StaffServiceProxy';
import { SysConfigServiceServiceProxy } from './auth/SysConfigServiceServiceProxy';
import { VerifyCodeServiceServiceProxy } from './auth/VerifyCodeServiceServiceProxy';
import { getServiceProxy } from './getServiceProxy';

export const AuthApi = {
  getLoginService: getServiceProxy(LoginServiceProxy),
  getAreaService: getServiceProxy(AreaServiceProxy),
  getCarService: getServiceProxy(CarServiceProxy),
  getRoleService: getServiceProxy(RoleServiceProxy),
  getAccountService: getServiceProxy(AccountServiceProxy),
  getCategoryServiceService: getServiceProxy(CategoryServiceProxy),
  getContactUnitService: getServiceProxy(ContactUnitServiceProxy),
  getFeedBackService: getServiceProxy(FeedBackServiceProxy),
  getStaffService: getServiceProxy(StaffServiceProxy),
  getGoodsServiceService: getServiceProxy(GoodsServiceProxy),
  getEnterpriseService: getServiceProxy(EnterpriseServiceProxy),
  getDriverServiceProxyService: getServiceProxy(DriverServiceProxy),
  getFileServiceProxyService: getServiceProxy(FileServiceProxy),
  getVerifyCodeService: getServiceProxy(VerifyCodeServiceServiceProxy),
  getDataDictionaryService: getServiceProxy(DataDictionaryServiceProxy),
  getHelpCenterServerService: getServiceProxy(HelpCenterServerServiceProxy),
  getContactAddressService: getServiceProxy(ContactAddressServiceProxy),
  getContactPersonService: getServiceProxy(ContactPersonServiceProxy),
  getSysConfigService: getServiceProxy(SysConfigServiceServiceProxy),
  getOurContactServiceProxy: getServiceProxy(OurContactServiceServiceProxy),
  getPromoterService: getServiceProxy(PromoterServiceProxy),
  getGoodUnitInTypeService: getServiceProxy(GoodUnitInTypeServiceProxy),
  getProjectsServiceProxyService: getServiceProxy(ProjectsServiceProxy),
  getContainerServiceServiceProxy: getServiceProxy(ContainerServiceServiceProxy),
};
