import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { AuthApi } from '../../api/AuthApi';
import type { BindableDriver } from '../../api/auth/DriverServiceProxy';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';

const drivers = AuthApi.getDriverServiceProxyService;
const cars = AuthApi.getCarService;

const change = (requestPromise: () => Promise<unknown>, done: string, refresh: () => void): DealData => ({
  requestPromise,
  dealResponse() {
    Toast.info(done);
    refresh();
  },
});

/** The drivers that are bound to a car, and those that can be bound. */
export class CarDrivers {
  constructor(private readonly carId: string) {}

  getBound = ({ skip, take }: ListQuery) => drivers().getBindDriverList(this.carId, skip, take);

  getOffered = ({ search, skip, take }: ListQuery) =>
    drivers().getDriverListBindByCarId(search, this.carId, skip, take);

  bind = ({ id: driverId }: BindableDriver, refresh: () => void) =>
    change(() => cars().createCarBind({ carId: this.carId, driverId }), '绑定成功!', refresh);

  unbind = ({ id: driverId }: BindableDriver, refresh: () => void) =>
    change(() => cars().unBindCar({ carId: this.carId, driverId }), '解绑成功!', refresh);
}
