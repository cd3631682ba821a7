import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { AccountSession } from '../../model/AccountSession';
import { Images } from '../../model/Images';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../../store/account/LoginStore';
import { whyNoRole } from '../../store/account/whyUncertified';

/** The reason why this account sees no goods sources. */
function refusal() {
  if (GlobalDataUtils.getIsDriver()) return '司机账号无法查看相关信息!';
  if (!AccountSession.isLogin) return '您还未登录，请先完成登录！';
  return LoginStore.isUserKnown && GlobalDataUtils.getAudited() === 'none' ? whyNoRole() : '';
}

/** The empty page for lists of goods sources. */
export function noSources() {
  const title = refusal();
  const page = title && { type: KitDefaultEnum.CUSTROM, image: Images.default.no_data, title };
  return <DefaultView defaultConfig={page || { type: KitDefaultEnum.No_Data }} />;
}
