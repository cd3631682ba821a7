import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { Images } from '../../model/Images';

/** Which empty page to show. */
export const DefaultEnum = {
  No_Network: 0,
  No_Data: 1,
  No_Message: 2,
  No_Carrier_Order: 3,
  No_Waybill_Order: 4,
  No_Return_Order: 5,
  No_Driver: 6,
  No_Car: 7,
} as const;
export type DefaultEnum = (typeof DefaultEnum)[keyof typeof DefaultEnum];

const pages = {
  [DefaultEnum.No_Data]: { image: Images.default.no_data, title: '暂无数据' },
  [DefaultEnum.No_Message]: { image: Images.default.no_message, title: '暂无消息' },
  [DefaultEnum.No_Carrier_Order]: { image: Images.default.no_order, title: '暂无承运单' },
  [DefaultEnum.No_Waybill_Order]: { image: Images.default.no_order, title: '暂无运单' },
  [DefaultEnum.No_Return_Order]: { image: Images.default.no_order, title: '暂无回单' },
  [DefaultEnum.No_Driver]: { image: Images.default.no_driver, title: '暂无司机' },
  [DefaultEnum.No_Car]: { image: Images.default.no_car, title: '暂无车辆' },
};

/** The page for an empty list, with the app's pictures and texts. */
export function AppDefaultView({ defaultConfig: { type } }: { defaultConfig: { type: DefaultEnum } }) {
  return (
    <DefaultView
      defaultConfig={
        type === DefaultEnum.No_Network
          ? { type: KitDefaultEnum.No_Network }
          : { type: KitDefaultEnum.CUSTROM, ...pages[type] }
      }
    />
  );
}
