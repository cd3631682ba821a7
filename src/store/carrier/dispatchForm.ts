import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { EnumItem } from '../../api/auth/DataDictionaryServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import type { DriverProceeds } from '../../api/bill/PayServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { ContainerLine } from '../../components/forms/CommonRow/ContainerItem';

/** A carrier order or a goods source. */
export type DispatchedOrder = Partial<CarrierOrderRecord & SourceOrderRecord>;

/** The ways to pay a prepayment. */
export const payNames = ['余额支付', '电子油卡支付', '线下支付'];

/** The empty form. */
export const emptyForm = () => ({
  dataSource: {} as DispatchedOrder,
  selectDriver: {} as Partial<DispatchDriver>,
  selectCar: {} as Partial<DispatchCar>,
  selectTruck: {} as Partial<DispatchCar>,
  unitPrice: '',
  /** In the unit of the order. */
  weight: '',
  totlePrice: '',
  /** A truck was sent since the form was opened. */
  isAdd: false,
  /** The last truck that was sent took the whole remaining quantity. */
  isAllSent: false,
  /** The car was chosen last, not the trailer. */
  isCar: true,
  isPrePay: false,
  /** The step of the transport at which the driver gets the prepayment. */
  arrivalNode: {} as Partial<EnumItem>,
  preMoney: '',
  /** The way of paying the prepayment. */
  payName: payNames[0],
  comment: '',
  containerList: [] as ContainerLine[],
  /** The driver's income of this month. */
  driverProceedsOutput: undefined as DriverProceeds | undefined,
});

export interface DispatchForm extends ReturnType<typeof emptyForm> {
  /** A prepayment is chosen, and the platform has wallets. */
  readonly isPrepaid: boolean;
}
