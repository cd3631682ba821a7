import type { AgreementStatus, AssignMode, GoodsUnitTypeEnum, PriceUnitEnum } from '../../enums/SharedEnums';

/** What a shipper asks of a transport. Like every field of an order, any of them may be missing. */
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

/** The goods, their unit, their price and the way they take: on every card of an order. */
export interface TransportGoods {
  goodsName?: string;
  planQty?: number;
  unitType?: GoodsUnitTypeEnum;
  unitType_Text?: string;
  /** The unit's own name goes before the text of its type, and so does `priceUnit_txt`. */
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

/** What goods sources and carrier orders have in common. */
export interface OrderFields extends TransportTerms, TransportGoods {
  id: string;
  billCode?: string;
  refuseReason?: string;
  assignMode?: AssignMode;
  agreementStatus?: AgreementStatus;
  /** The shipper on whose behalf it was published; empty for an own one. */
  shipperId?: string;
  shipperName?: string;
  shipperContacts?: string;
  shipperTel?: string;
  dropShipId?: string;
  /** Whose wallet and oil card pay. */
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
