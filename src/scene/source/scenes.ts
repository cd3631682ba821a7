import { withSettings } from '../withSettings';

export const sourceScenes = {
  Create: () =>
    import('./create/Create').then(m =>
      withSettings(m.Create, 'AuthFields', 'Logistics', 'PatternSet', 'ProjectManager'),
    ),
  AddGoods: () => import('./goods/AddGoods').then(m => m.AddGoods),
  AddCompany: () =>
    import('./company/AddCompany').then(m => withSettings(m.AddCompany, 'AuthFields', 'Logistics')),
  PublicSource: () => import('./publish/PublicSource').then(m => m.PublicSource),
  SelectGoods: () => import('./goods/SelectGoods').then(m => m.SelectGoods),
  ShipperList: () => import('./create/ShipperList').then(m => m.ShipperList),
  OrderSourceList: () => import('./list/OrderSourceList').then(m => m.OrderSourceList),
  SeekGoods: () => import('./bidding/SeekGoods').then(m => m.SeekGoods),
  OrderQRCode: () => import('./code/OrderQRCode').then(m => m.OrderQRCode),
  AddUser: () => import('./assign/AddUser').then(m => m.AddUser),
  ChooseCarrier: () => import('./assign/ChooseCarrier').then(m => m.ChooseCarrier),
  SearchCerrier: () => import('./assign/SearchCerrier').then(m => m.SearchCerrier),
  CarrierUnitList: () => import('./assign/CarrierUnitList').then(m => m.CarrierUnitList),
  SourceDetail: () => import('./detail/SourceDetail').then(m => m.SourceDetail),
  BiddingDetail: () => import('./bidding/BiddingDetail').then(m => m.BiddingDetail),
  Bidding: () => import('./bidding/Bidding').then(m => m.Bidding),
  BiddingList: () => import('./bidding/BiddingList').then(m => m.BiddingList),
};
