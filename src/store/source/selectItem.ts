import { RoleEnum } from '../../enums/AppEnums';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LoginStore } from '../account/LoginStore';

/** The menu that filters the goods sources by the way of publishing. */
export function selectItem() {
  const { delegatePlatform, assignCarrier, carrierBidding, assignDrvier } =
    LoginStore.patternSet.sourceOrderSet ?? {};
  const { enterpriseOrgCode } = LoginStore.userInfo;
  const drivers = assignDrvier && LoginStore.getAuthType() === RoleEnum.CarrierAndBroker;
  const data = [
    { title: '全部', value: 'none', show: true },
    {
      title: '委托平台',
      value: 'delegate',
      show: delegatePlatform && enterpriseOrgCode && enterpriseOrgCode !== GlobalDataUtils.getOrgCode(),
    },
    { title: '自选承运商', value: 'assign', show: assignCarrier },
    { title: '承运竞价', value: 'bidding', show: carrierBidding },
    { title: '司机抢单', value: 'scramble', show: drivers },
    { title: '自选司机', value: 'driver', show: drivers },
  ].flatMap(({ show, ...option }) => (show ? [option] : []));
  return [{ type: 'title' as const, selectedIndex: 0, data }];
}
