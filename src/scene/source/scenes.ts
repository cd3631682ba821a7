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
  AddUser: () => import('./assign/AddUser').then(m => m.AddUser),
  ChooseCarrier: () => import('./assign/ChooseCarrier').then(m => m.ChooseCarrier),
  SearchCerrier: () => import('./assign/SearchCerrier').then(m => m.SearchCerrier),
  CarrierUnitList: () => import('./assign/CarrierUnitList').then(m => m.CarrierUnitList),
  SourceDetail: () => import('./detail/SourceDetail').then(m => m.SourceDetail),
  BiddingDetail: coming('竞价详情'),
  Bidding: coming('报价'),
  BiddingList: coming('竞价列表'),
};
