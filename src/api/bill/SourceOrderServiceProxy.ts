/*
 * Manages goods sources from the form to their hand-over: creating, editing, listing, publishing,
 * assigning to carriers and dispatching. One goods source appears in three shapes.
 * `SourceOrderInput` is what the form sends, `SourceOrderForm` is what comes back to fill the form
 * again, and `SourceOrderRecord` is the row for lists and details. They are not interchangeable,
 * since the form shape holds numbers where the input holds text. In the class, each argument tuple
 * must keep the same order as the markers below it.
 */
import type {
  AgreementStatus,
  AssignMode,
  BillType,
  GoodsUnitTypeEnum,
  LossUnitEnum,
  PayWayType,
  PriceUnitEnum,
  SourceOrderCarrierBiddingStatus,
  SourceOrderImplementWay,
  SourceOrderPattern,
  SourceOrderStatusEnum,
  SourceOrderTabs,
  SourceOrderTrend,
  TaxValueMode,
} from '../../enums/SharedEnums';
import {
  type Items,
  nonNull,
  optional,
  type Page,
  page,
  required,
  ServiceProxyBase,
} from '../ServiceProxyBase';
import type { DispatchAnswer, DispatchInput } from './Dispatch';
import type { OrderFields } from './OrderFields';

/** A goods source: a load that a shipper offers. */
export interface SourceOrderRecord extends OrderFields {
  /**
   * The fields added here are all optional, so a reader must cope with any of them being absent,
   * whichever call delivered the record.
   */
  runStatus?: SourceOrderStatusEnum;
  runStatus_Text?: string;
  assignMode_Text?: string;
  sourceOrderTrend?: SourceOrderTrend;
  goodsUnit_txt?: string;
  publishQty?: number;
  dispatchQty?: number;
  /** The number of drivers' reservations, or of carriers' bids. */
  dispatchOrderCount?: number;
  unitPrice?: number;
  adPrice?: number;
  projectId?: string;
  distance?: string;
  /** URL-encoded. */
  agEnclosureName?: string;
  /** An address, or the id of a stored file. */
  agEnclosureURL?: string;
  /** False if it was created under another operating organisation. */
  isSameAgency?: boolean;
  /**
   * Missing and false are different values. A plain truth test treats both as not allowed.
   */
  isAllowFinish?: boolean;
  isAllowBackout?: boolean;
  /** The user's own bid. Only lists of bids have it. */
  bddingPrice?: number;
  biddingStatus?: SourceOrderCarrierBiddingStatus;
}

/** The loading or the unloading side: contact unit, person and address. */
export interface OrderSide {
  contactUnitId: string;
  name: string;
  idCardNo: string;
  shortArea: string;
  contactAddressId: string;
  areaName: string;
  provinceID: string;
  cityID: string;
  districtID: string;
  address: string;
  /**
   * Can be text, but `computeDistance` takes numbers only. Test for an empty text before
   * converting, because `Number('')` gives 0, which is a real coordinate.
   */
  longitude: number | string;
  latitude: number | string;
  contactId: string;
  contacts: string;
  mobileNo: string;
}

/** The input of the form for goods sources. Numbers are sent as the user typed them. */
export interface SourceOrderInput {
  /**
   * Plain text here, although `SourceOrderForm` has the enum type `AssignMode` for the same field.
   */
  assignMode: string;
  sourceOrderTrend: string;
  orderPattern: SourceOrderPattern;
  projectId: string;
  projectName: string;
  taxValueMode: TaxValueMode;
  comment: string;
  receivingDistance: string;
  /**
   * The empty text stands for no number and is not the same as 0. Tell them apart with `=== ''`,
   * because a truth test rejects both.
   */
  receivingDistanceMetre: number | '';
  summary: string;
  agreementStatus: AgreementStatus;
  agEnclosureID: string;
  isTransportPriceShow: boolean;
  shipperId: string;
  shipperName: string;
  orderDelivery: OrderSide;
  orderReceiving: OrderSide;
  orderDetails: {
    goodsCategoryId: string;
    goodsCategoryName: string;
    goodsId: string;
    goodsName: string;
    /**
     * Can be null as well as text. The stored form has an optional number here, so refilling has
     * to turn 30 into '30' and decide what undefined becomes.
     */
    planQty: string | null;
    unitType: string;
    price: string | null;
    lossRate: number | string;
    typeCode: string;
    lossUnit: LossUnitEnum;
    density: number | string;
    goodsUnitId: string;
    unitName: string;
    proportion: number | string;
  };
  orderRequire: {
    carType: string;
    carTypeName: string;
    /**
     * Text or null here but a number in the stored form: 9.6 there is '9.6' here.
     */
    carLength: string | null;
    axisNumber: string;
    capacity: string | null;
    deliveryTime: string;
    transitDay: string;
    payWay: string;
    driveAge: number | null;
    carAge: number | null;
  };
}

export interface EditOrderInput extends SourceOrderInput {
  billId: string;
  /**
   * The literal type makes the compiler refuse both false and a missing value.
   */
  saveHistory: true;
}

/** A stored goods source, to fill its form. */
export interface SourceOrderForm {
  /**
   * This object cannot be sent back as `SourceOrderInput` without conversion. The tax mode, for
   * one, comes only as a text, while the input needs the `TaxValueMode` value.
   */
  id: string;
  orderPattern: SourceOrderPattern;
  orderPattern_Text: string;
  assignMode: AssignMode;
  assignMode_Text: string;
  sourceOrderTrend: SourceOrderTrend;
  sourceOrderTrend_Text: string;
  /** "含服务费" or "不含服务费". */
  taxValueMode_Text: string;
  isTransportPriceShow: boolean;
  projectId: string;
  projectName: string;
  shipperId: string;
  shipperName: string;
  unitName: string;
  proportion?: number;
  goodsUnitId: string;
  comment: string;
  agEnclosureName: string;
  agEnclosureURL: string;
  /**
   * The object can be missing, and so can each field in it, so both levels need a check.
   */
  orderDetails?: Partial<{
    goodsId: string;
    goodsName: string;
    goodsCategoryId: string;
    goodsCategoryName: string;
    unitType: GoodsUnitTypeEnum;
    planQty?: number;
    lossRate: number;
    /**
     * Only the text of the unit is stored here, while the input asks for a `LossUnitEnum` value,
     * so the caller has to map one to the other.
     */
    lossUnit_Text: string;
    typeCode: string;
    price?: number;
  }>;
  /**
   * Both sides carry `addressId` in addition to the `contactAddressId` of `OrderSide`. They are
   * separate fields, and only the latter exists in the input.
   */
  orderDelivery: OrderSide & { addressId: string; addressAbbreviation: string; orgCode: string };
  orderReceiving: OrderSide & { addressId: string; addressAbbreviation: string; orgCode: string };
  orderRequire?: Partial<{
    driveAge?: number;
    carAge?: number;
    payWay: PayWayType;
    payWay_Text: string;
    deliveryTime: string;
    transitDay?: number;
    carType: string;
    carTypeName: string;
    carLength?: number;
    axisNumber?: number;
    capacity?: number;
  }>;
}

/** The distance on ordinary roads (`routine`) and on motorways (`thruway`), as numbers and as texts. */
export interface RouteDistance {
  /**
   * Use the plain number to calculate or compare. The field with `Describe` in its name is the
   * text for display.
   */
  routineRoadDistance: number;
  routineRoadDistanceDescribe: string;
  thruwayFristDistance: number;
  thruwayFristDistanceDescribe: string;
}

export interface AvailableEnterprise {
  id: string;
  name: string;
  orgcode: string;
}

/** The part of a goods source for one carrier. Amounts are sent as the user typed them. */
export interface CarrierShare {
  carrierId: string;
  carrierName: string;
  carrierTel: string;
  carrierContacts: string;
  carrierOrgcode: string;
  /**
   * Text, so convert it before adding up the shares: '10' + '5' gives '105', not 15.
   */
  planQty: string;
  unitType: GoodsUnitTypeEnum;
  price: string;
  priceUnit: PriceUnitEnum;
  /**
   * Also text, and not calculated here: a change of quantity or price leaves it as it was.
   */
  total: string;
  comment: string;
  summary: string;
}

export interface AssignCarrierInput {
  sourceOrderId: string;
  /**
   * Nothing here compares the sum of the shares with the quantity of the goods source.
   */
  carrierInfoList: CarrierShare[];
  agreementStatus: AgreementStatus;
}

/** Publishes a saved goods source to the platform, to carriers or to drivers. */
export interface SourcePublishInput {
  sourceOrderId: string;
  planQty: number;
  price: number;
  /**
   * Sent beside `planQty` and `price` and not worked out from them here.
   */
  total: number;
  /**
   * Any text compiles here, whereas `CarrierShare` demands a `PriceUnitEnum` value.
   */
  priceUnit: string;
  publishUnitType: GoodsUnitTypeEnum;
}

export class SourceOrderServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SourceOrder';

  /**
   * Takes the start before the end, and longitude before latitude in each pair. All four are
   * numbers, so the compiler cannot see a swap. As a check, a latitude never goes beyond 90, so a
   * value such as 121.5 can only be a longitude.
   */
  computeDistance = this.get<
    [startLongitude: number, startLatitude: number, endLongitude: number, endLatitude: number],
    RouteDistance
  >(
    'ComputeDistance',
    required('StartLongitude'),
    required('StartLatitude'),
    required('EndLongitude'),
    required('EndLatitude'),
  );

  createOrder = this.post<SourceOrderInput, string>('CreateOrder');
  createOrderMulti = this.post<unknown>('CreateOrderMulti');
  deleteSourceOrder = this.get<[id: string], boolean>('DeleteSourceOrder', required('id'));
  getDetail = this.get<[id: string], SourceOrderRecord>('GetDetail', required('id'));
  /**
   * Returns the shape that fills the form, whereas `getDetail` returns the record for the same
   * kind of id.
   */
  getDetailForAgainCreate = this.get<[id: string], SourceOrderForm>(
    'GetDetailForAgainCreate',
    required('id'),
  );

  /**
   * The two dates are mandatory, so the three filters before them need an explicit undefined when
   * unused. The page values start at the eleventh argument, which means that a caller who pages
   * must fill the five optional filters too.
   */
  getSourceOrderList = this.get<
    [
      queryKey: string | null | undefined,
      implementWay: SourceOrderImplementWay | undefined,
      status: SourceOrderStatusEnum | undefined,
      billDateStart: string,
      billDateEnd: string,
      tabStatus?: SourceOrderTabs,
      promoterName?: string | null,
      sourceOrderNo?: string | null,
      projectName?: string | null,
      shipperName?: string | null,
      ...Page,
    ],
    Items<SourceOrderRecord>
  >(
    'GetSourceOrderList',
    optional('Condition.QueryKey'),
    nonNull('Condition.ImplementWay'),
    nonNull('Condition.Status'),
    required('Condition.BillDateStart'),
    required('Condition.BillDateEnd'),
    nonNull('Condition.TabStatus'),
    optional('Condition.PromoterName'),
    optional('Condition.SourceOrderNo'),
    optional('Condition.ProjectName'),
    optional('Condition.ShipperName'),
    ...page,
  );

  assignCarrier = this.post<AssignCarrierInput, boolean>('AssignCarrier');
  delegatePlatform = this.post<SourcePublishInput, boolean>('DelegatePlatform');
  editOrder = this.post<EditOrderInput, string>('EditOrder');

  /**
   * `projectId` may be null or undefined but cannot be skipped, because `isDaifa` follows it and
   * is mandatory.
   */
  getAvailableEnterpriseList = this.get<
    [billId: string, billType: BillType, projectId: string | null | undefined, isDaifa: boolean],
    AvailableEnterprise[]
  >(
    'GetAvailableEnterpriseList',
    required('BillId'),
    required('BillType'),
    optional('ProjectId'),
    required('IsDaifa'),
  );

  assginTurck = this.post<DispatchInput, DispatchAnswer>('AssginTurck');
  updateStatusToEnd = this.post<{ billId: string }, boolean>('UpdateStatusToEnd');
  /**
   * The id goes under `orderId` here but under `billId` in `updateStatusToEnd`.
   */
  updateStatusToUnpublished = this.post<{ orderId: string }, boolean>('UpdateStatusToUnpublished');
  /**
   * The key ends in a small `id`, as in the call below, unlike the `SourceOrderId` keys for
   * bidding.
   */
  getAgEnclosureURL = this.get<[sourceOrderid?: string]>('GetAgEnclosureURL', nonNull('SourceOrderid'));
  getSourceOrderViaList = this.get<[sourceOrderid?: string]>(
    'GetSourceOrderViaList',
    nonNull('SourceOrderid'),
  );
}
