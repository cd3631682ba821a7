import { coming } from '../coming';

export const billsScenes = {
  HomeScene: () => import('./home/HomeScene').then(m => m.HomeScene),
  UpdateAddress: coming('修改地址'),
  WayBillProgress: coming('运单进度'),
  WayBillListTab: coming('运单'),
  Evaluate: coming('评价'),
  EvaluateTab: coming('评价'),
  WayBillDetail: coming('运单详情'),
  ReturnOrderListTab: coming('回单'),
  ReturnOrderEdit: coming('编辑回单'),
  WaybillTrack: coming('运单轨迹'),
  ExceptionTabs: coming('协助处理'),
  CarrierExceptionDetail: coming('承运异常详情'),
  DriverExceptionDetail: coming('司机异常详情'),
  ConsignmentExceptionDetail: coming('运单异常详情'),
  ExceptiomSignOrder: coming('一键签收'),
  ExceptionDispatch: coming('重新派车'),
};
