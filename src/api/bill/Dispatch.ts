import type {
  ConsignmentDataFrom,
  PreMoneySplitPointEnum,
  PriceUnitEnum,
  SettleAccountPayWayEnum,
  VehiclesTypeOpenRange,
} from '../../enums/SharedEnums';

/** A driver with a car, the load and the price. */
export interface TruckListItem {
  isPrePay: boolean;
  preMoney: number;
  splitPoint?: PreMoneySplitPointEnum;
  total: number;
  planQty: number;
  price: number;
  priceUnit?: PriceUnitEnum;
  driverId: string;
  driverName: string;
  driverMobileNo: string;
  deputyDriverId: string;
  deputyDriverName: string;
  deputyDriverMobileNo: string;
  carId: string;
  carType: string;
  plateNumber: string;
  trailerCarId: string;
  trailerPlateNumber: string;
  vehiclesType: VehiclesTypeOpenRange;
  containerList: ContainerLine[];
  comment: string;
}

export interface ContainerLine {
  containerId: string;
  containerName: string;
  number: string;
}

export interface PrePayInfo {
  dataFrom: ConsignmentDataFrom;
  payWay: SettleAccountPayWayEnum;
  splitPoint?: PreMoneySplitPointEnum;
  payDate: string;
  bankTradeNo: string;
  remark: string;
  payWayCode?: string;
  isNeedPlatformHelpPay: boolean;
}

export interface DispatchInput {
  /** The id of the carrier order or goods source. */
  id: string;
  sourceOrderId: string;
  carrierId?: string;
  /** Always one entry. */
  truckList: TruckListItem[];
  prePayInfo: PrePayInfo | null;
}

/** If there is a `redirectUrl`, the user pays on the bank's page. */
export interface DispatchAnswer {
  redirectUrl?: string;
}
