import { DISPATCH, withSettings } from '../withSettings';

export const carrierScenes = {
  CarrierTabs: () => import('./orders/CarrierTabs').then(m => m.CarrierTabs),
  CarrierDetail: () => import('./detail/CarrierDetail').then(m => m.CarrierDetail),
  Dispatch: () => import('./dispatch/Dispatch').then(m => withSettings(m.Dispatch, ...DISPATCH)),
  ShiperDispatch: () =>
    import('./dispatch/ShiperDispatch').then(m => withSettings(m.ShiperDispatch, ...DISPATCH)),
  ChooseDriver: () => import('./dispatch/ChooseDriver').then(m => m.ChooseDriver),
  ChooseCar: () => import('./dispatch/ChooseCar').then(m => m.ChooseCar),
  SubscribePool: () => import('./pool/SubscribePool').then(m => m.SubscribePool),
  SendCar: () => import('./pool/SendCar').then(m => m.SendCar),
};
