import { coming } from '../coming';

export const sourceScenes = {
  Create: coming('创建货源'),
  AddGoods: coming('添加货品'),
  AddCompany: coming('添加单位'),
  PublicSource: coming('发布货源'),
  SelectGoods: coming('选择货品'),
  ShipperList: coming('选择货主'),
  OrderSourceList: () => import('./list/OrderSourceList').then(m => m.OrderSourceList),
  SeekGoods: coming('找货'),
  OrderQRCode: coming('货源二维码'),
  AddUser: coming('添加联系人'),
  ChooseCarrier: coming('选择承运方'),
  SearchCerrier: coming('搜索承运方'),
  CarrierUnitList: coming('承运单位'),
  SourceDetail: () => import('./detail/SourceDetail').then(m => m.SourceDetail),
  BiddingDetail: coming('竞价详情'),
  Bidding: coming('报价'),
  BiddingList: coming('竞价列表'),
};
