import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { Images } from '../../model/Images';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';

const ofDrivers = {
  type: KitDefaultEnum.CUSTROM,
  image: Images.default.no_data,
  title: '司机账号无法查看相关信息!',
};

/** Stands in an empty list of goods sources, which a driver's account always sees. */
export const noSources = () => (
  <DefaultView defaultConfig={GlobalDataUtils.getIsDriver() ? ofDrivers : { type: KitDefaultEnum.No_Data }} />
);
