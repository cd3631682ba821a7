import { coming } from '../coming';

export const billsScenes = {
  HomeScene: () => import('./home/HomeScene').then(m => m.HomeScene),
  UpdateAddress: () => import('./address/UpdateAddress').then(m => m.UpdateAddress),
  WayBillProgress: () => import('./waybill/WayBillProgress').then(m => m.WayBillProgress),
  WayBillListTab: () => import('./waybill/WayBillListTab').then(m => m.WayBillListTab),
  Evaluate: coming('评价'),
  EvaluateTab: coming('评价'),
  WayBillDetail: () => import('./waybill/WayBillDetail').then(m => m.WayBillDetail),
  ReturnOrderListTab: () => import('./return/ReturnOrderListTab').then(m => m.ReturnOrderListTab),
  ReturnOrderEdit: () => import('./return/ReturnOrderEdit').then(m => m.ReturnOrderEdit),
  WaybillTrack: () => import('./waybill/WaybillTrack').then(m => m.WaybillTrack),
  ExceptionTabs: coming('协助处理'),
  CarrierExceptionDetail: coming('承运异常详情'),
  DriverExceptionDetail: coming('司机异常详情'),
  ConsignmentExceptionDetail: coming('运单异常详情'),
  ExceptiomSignOrder: coming('一键签收'),
  ExceptionDispatch: coming('重新派车'),
};
