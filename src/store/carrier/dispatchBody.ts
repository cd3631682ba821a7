import type { DispatchInput, PrePayInfo } from '../../api/bill/Dispatch';
import type { GoodsUnitTypeEnum, PreMoneySplitPointEnum } from '../../enums/SharedEnums';
import type { DispatchForm } from './dispatchForm';

const handlePlanQty = (unitType: GoodsUnitTypeEnum | undefined, quantity: string) =>
  unitType === 'cube' ? 1 : Number(quantity);

/** The dispatch form as the server expects it. */
export function dispatchBody(form: DispatchForm, prePayInfo: PrePayInfo | null): DispatchInput {
  const { dataSource: order, selectDriver: driver, selectCar: car, selectTruck: trailer } = form;
  const price = Number(form.unitPrice);
  return {
    id: order.id ?? '',
    sourceOrderId: '',
    truckList: [
      {
        isPrePay: form.isPrepaid,
        preMoney: Number(form.preMoney),
        splitPoint: form.arrivalNode.value as PreMoneySplitPointEnum | undefined,
        total: order.unitType === 'cube' ? price : Number(form.totlePrice),
        planQty: handlePlanQty(order.unitType, form.weight),
        price,
        priceUnit: order.priceUnit || order.freightUnit,
        driverId: driver.driverId ?? '',
        driverName: driver.driverName ?? '',
        driverMobileNo: driver.phone ?? '',
        deputyDriverId: '',
        deputyDriverName: '',
        deputyDriverMobileNo: '',
        carId: car.carId ?? '',
        carType: car.carType ?? '',
        plateNumber: car.plateNumber ?? '',
        trailerCarId: trailer.carId ?? '',
        trailerPlateNumber: trailer.plateNumber ?? '',
        vehiclesType: 'cargoTruck',
        containerList: form.containerList
          .filter(({ containerType, containerNum }) => containerType && containerNum)
          .map(line => ({ ...line, containerName: line.containerType, number: line.containerNum })),
        comment: form.comment,
      },
    ],
    prePayInfo,
  };
}
