import type {
  ConsignmentDataFrom,
  PreMoneySplitPointEnum,
  PriceUnitEnum,
  SettleAccountPayWayEnum,
  VehiclesTypeOpenRange,
} from '../../enums/SharedEnums';

/** A driver with a car, and what they carry for how much. */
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
  /** The order whose goods are sent. */
  id: string;
  sourceOrderId: string;
  carrierId?: string;
  /** Exactly one. */
  truckList: TruckListItem[];
  prePayInfo: PrePayInfo | null;
}

/** A prepaid dispatch may go on, to be paid, on a page of the bank. */
export interface DispatchAnswer {
  redirectUrl?: string;
}
