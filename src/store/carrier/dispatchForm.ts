import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { EnumItem } from '../../api/auth/DataDictionaryServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import type { DriverProceeds } from '../../api/bill/PayServiceProxy';
import type { ContainerLine } from '../../components/forms/CommonRow/ContainerList';
import type { DispatchedOrder } from './DispatchInterface';

/** What the form of a truck begins with. */
export const noForm = () => ({
  dataSource: {} as DispatchedOrder,
  /** The order could not be loaded. */
  isFailed: false,
  selectDriver: {} as Partial<DispatchDriver>,
  selectCar: {} as Partial<DispatchCar>,
  selectTruck: {} as Partial<DispatchCar>,
  unitPrice: '',
  /** In the unit of the order. */
  weight: '',
  totlePrice: '',
  /** A truck was sent since the form was opened. */
  isAdd: false,
  /** The car was chosen last, not the trailer. */
  isCar: true,
  isPrePay: false,
  /** When the driver gets the prepayment. */
  arrivalNode: {} as Partial<EnumItem>,
  preMoney: '',
  comment: '',
  containerList: [] as ContainerLine[],
  /** What the driver has got this month. */
  driverProceedsOutput: undefined as DriverProceeds | undefined,
});

export type DispatchForm = ReturnType<typeof noForm>;
