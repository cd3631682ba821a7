import { DISPATCH, withSettings } from '../withSettings';

export const billsScenes = {
  HomeScene: () => import('./home/HomeScene').then(m => m.HomeScene),
  UpdateAddress: () => import('./address/UpdateAddress').then(m => m.UpdateAddress),
  WayBillProgress: () => import('./waybill/WayBillProgress').then(m => m.WayBillProgress),
  WayBillListTab: () => import('./waybill/WayBillListTab').then(m => m.WayBillListTab),
  Evaluate: () => import('./evaluate/Evaluate').then(m => m.Evaluate),
  EvaluateTab: () => import('./evaluate/EvaluateTab').then(m => m.EvaluateTab),
  WayBillDetail: () => import('./waybill/WayBillDetail').then(m => m.WayBillDetail),
  ReturnOrderListTab: () => import('./return/ReturnOrderListTab').then(m => m.ReturnOrderListTab),
  ReturnOrderEdit: () =>
    import('./return/ReturnOrderEdit').then(m =>
      withSettings(m.ReturnOrderEdit, 'Logistics', 'Process', 'CarLoadUpper', 'CustomStatisticsFields'),
    ),
  WaybillTrack: () => import('./waybill/WaybillTrack').then(m => m.WaybillTrack),
  ExceptionTabs: () => import('./exception/ExceptionTabs').then(m => m.ExceptionTabs),
  CarrierExceptionDetail: () =>
    import('./exception/CarrierExceptionDetail').then(m => m.CarrierExceptionDetail),
  DriverExceptionDetail: () => import('./exception/DriverExceptionDetail').then(m => m.DriverExceptionDetail),
  ConsignmentExceptionDetail: () =>
    import('./exception/ConsignmentExceptionDetail').then(m => m.ConsignmentExceptionDetail),
  ExceptiomSignOrder: () =>
    import('./exception/ExceptiomSignOrder').then(m =>
      withSettings(m.ExceptiomSignOrder, 'Logistics', 'Process', 'CarLoadUpper'),
    ),
  ExceptionDispatch: () =>
    import('./exception/ExceptionDispatch').then(m => withSettings(m.ExceptionDispatch, ...DISPATCH)),
};
