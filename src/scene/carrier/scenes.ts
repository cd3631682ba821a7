import { coming } from '../coming';

export const carrierScenes = {
  CarrierTabs: coming('承运订单'),
  Dispatch: () => import('./dispatch/Dispatch').then(m => m.Dispatch),
  CarrierDetail: coming('承运订单详情'),
  ShiperDispatch: () => import('./dispatch/ShiperDispatch').then(m => m.ShiperDispatch),
  ChooseDriver: () => import('./dispatch/ChooseDriver').then(m => m.ChooseDriver),
  ChooseCar: () => import('./dispatch/ChooseCar').then(m => m.ChooseCar),
  SubscribePool: coming('预约池'),
  SendCar: coming('派车'),
};
