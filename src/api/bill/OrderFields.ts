import type { AgreementStatus, AssignMode, GoodsUnitTypeEnum, PriceUnitEnum } from '../../enums/SharedEnums';

/** The shipper's requirements. Like every field of an order, each may be missing. */
export interface TransportTerms {
  projectName?: string;
  lossRate?: number;
  lossRate_Text?: string;
  deliveryTime?: string;
  /** In days. */
  transitDay?: number;
  /** In yuan per tonne. */
  goodsPrice?: number;
  payWay?: string;
  payWay_Text?: string;
  axisNumber?: number;
  driveAge?: number;
  carAge?: number;
  carTypeName?: string;
  /** In metres. */
  carLength?: number;
  /** In tonnes. */
  capacity?: number;
  comment?: string;
}

/** The fields that every card of an order shows: goods, unit, price and route. */
export interface TransportGoods {
  goodsName?: string;
  planQty?: number;
  unitType?: GoodsUnitTypeEnum;
  unitType_Text?: string;
  /** If set, it is shown in place of `unitType_Text`, as `priceUnit_txt` is in place of `freightUnit_Text`. */
  unitName?: string;
  /** Tonnes in one unit. */
  proportion?: number;
  freightPrice?: number;
  freightUnit_Text?: string;
  priceUnit_txt?: string;
  deliveryName?: string;
  deliveryAddress?: string;
  receivingName?: string;
  receivingAddress?: string;
  receivingDistance?: string;
}

/** The common fields of goods sources and carrier orders. */
export interface OrderFields extends TransportTerms, TransportGoods {
  id: string;
  billCode?: string;
  refuseReason?: string;
  assignMode?: AssignMode;
  agreementStatus?: AgreementStatus;
  /** The shipper for whom the enterprise has published it. Empty if it is the enterprise's own. */
  shipperId?: string;
  shipperName?: string;
  shipperContacts?: string;
  shipperTel?: string;
  dropShipId?: string;
  /** The owner of the wallet and the oil card that pay. */
  belong?: string;
  deliveryContacts?: string;
  deliveryMobileNo?: string;
  receivingContacts?: string;
  receivingMobileNo?: string;
  orderDate?: string;
  receivingTime?: string;
  residueQty?: number;
  scramblePlanQty?: number;
  scrambleResidueQty?: number;
  scrambleIdentify?: string;
  scrambleInfoId?: string;
  publishUnitType?: GoodsUnitTypeEnum;
  publishUnitType_Text?: string;
  priceUnit?: PriceUnitEnum;
  priceUnit_Text?: string;
  freightUnit?: PriceUnitEnum;
  publicPrice?: number;
  isTransportPriceShow?: boolean;
}
