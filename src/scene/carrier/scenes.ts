import { coming } from '../coming';

export const carrierScenes = {
  CarrierTabs: coming('承运订单'),
  Dispatch: coming('派车'),
  CarrierDetail: coming('承运订单详情'),
  ShiperDispatch: coming('货源派车'),
  ChooseDriver: coming('选择司机'),
  ChooseCar: coming('选择车辆'),
  SubscribePool: coming('预约池'),
  SendCar: coming('派车'),
};
