import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { AuthApi } from '../../api/AuthApi';
import type { BindableDriver } from '../../api/auth/DriverServiceProxy';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';

const drivers = AuthApi.getDriverServiceProxyService;
const cars = AuthApi.getCarService;

/**
 * The drivers that are bound to a car, and those that can be bound. Until `refresh` ends, the driver's row must not be
 * pressed again.
 */
export class CarDrivers {
  constructor(private readonly carId: string) {}

  getBound = ({ skip, take }: ListQuery) => drivers().getBindDriverList(this.carId, skip, take);

  getOffered = ({ search, skip, take }: ListQuery) =>
    drivers().getDriverListBindByCarId(search, this.carId, skip, take);

  bind({ id: driverId }: BindableDriver, refresh: () => Promise<void>): DealData {
    return {
      requestPromise: () => cars().createCarBind({ carId: this.carId, driverId }),
      dealResponse: () => {
        Toast.info('绑定成功!');
        return refresh();
      },
    };
  }

  unbind({ id: driverId }: BindableDriver, refresh: () => Promise<void>): DealData {
    return {
      requestPromise: () => cars().unBindCar({ carId: this.carId, driverId }),
      dealResponse: () => {
        Toast.info('解绑成功!');
        return refresh();
      },
    };
  }
}
