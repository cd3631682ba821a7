import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import { Router } from '../../platform/Router';
import { availableCars, availableDrivers } from './availableFleet';
import type { DispatchForm } from './dispatchForm';

/**
 * Fills in what belongs together. Choosing a car also fills in its driver. Choosing a driver also fills in his car
 * and trailer.
 */
export class TruckAndDriver {
  /** A choice by the user cancels the running request for that field. */
  private readonly answers = {
    selectDriver: new LatestAnswer(),
    selectCar: new LatestAnswer(),
    selectTruck: new LatestAnswer(),
  };

  /** `onDriver` is called for each new driver. */
  constructor(
    private readonly form: DispatchForm,
    private readonly onDriver: (driver: DispatchDriver) => void,
  ) {
    makeAutoObservable<this, 'answers' | 'form' | 'onDriver'>(
      this,
      { answers: false, form: false, onDriver: false },
      { autoBind: true },
    );
  }

  openDrivers() {
    const { dataSource, isCar, selectCar, selectTruck } = this.form;
    Router.push('ChooseDriver', {
      chooseBack: this.chooseDriver,
      plateNumber: (isCar ? selectCar : selectTruck).plateNumber,
      isHeader: isCar,
      driveAge: dataSource.driveAge,
      shipperId: dataSource.dropShipId,
    });
  }

  openCars(isHeader = true) {
    const { dataSource, selectDriver } = this.form;
    const { carAge, carTypeName, shipperId } = dataSource;
    const { driverId } = selectDriver;
    Router.push('ChooseCar', {
      chooseBack: this.chooseCar,
      isHeader,
      driverId,
      carAge,
      carTypeName,
      shipperId,
    });
  }

  chooseDriver(driver: DispatchDriver) {
    this.answers.selectDriver.forget();
    this.setDriver(driver);
    this.findCar(true);
    this.findCar(false);
  }

  private setDriver(driver: DispatchDriver) {
    this.form.selectDriver = driver;
    this.onDriver(driver);
  }

  /** `auto`: the car was filled in for the driver, not chosen by the user. */
  chooseCar(car: DispatchCar, isHeader: boolean, auto = false) {
    const field = isHeader ? 'selectCar' : 'selectTruck';
    this.form[field] = car;
    if (auto) return;
    this.answers[field].forget();
    this.form.isCar = isHeader;
    if (!this.form.selectDriver.driverId) this.findDriver(isHeader);
  }

  clearDriver() {
    this.forget();
    this.form.selectDriver = {};
  }

  clearCar(isHeader: boolean) {
    const field = isHeader ? 'selectCar' : 'selectTruck';
    this.answers[field].forget();
    this.form[field] = {};
  }

  /** Finds the driver of the chosen car with his trailer, or the driver of the chosen trailer with his car. */
  findDriver(isHeader: boolean) {
    const { dataSource, selectCar, selectTruck } = this.form;
    const { driveAge, shipperId } = dataSource;
    const { plateNumber, driverId } = isHeader ? selectCar : selectTruck;
    const question = { isHeader, plateNumber, driveAge, shipperId };
    // Asked at the same time, as sending the truck waits for both.
    const cars = driverId ? this.carsFor(driverId, !isHeader) : undefined;
    // `findCar` handles a failure.
    cars?.catch(() => {});
    return this.answers.selectDriver.take(availableDrivers(question), drivers => {
      const driver = drivers.find(each => each.plateNumber === plateNumber);
      if (!driver) return;
      this.setDriver(driver);
      if (this.form[isHeader ? 'selectTruck' : 'selectCar'].carId) return;
      // The car may have several drivers.
      this.findCar(!isHeader, driverId === driver.driverId ? cars : undefined);
    });
  }

  /** Finds the car or the trailer of the driver. */
  findCar(isHeader = false, cars = this.carsFor(this.form.selectDriver.driverId, isHeader)) {
    return this.answers[isHeader ? 'selectCar' : 'selectTruck'].take(cars, found => {
      const car = found.find(({ driverId }) => driverId === this.form.selectDriver.driverId);
      if (car) this.chooseCar(car, isHeader, true);
    });
  }

  private carsFor(driverId: string | undefined, isHeader: boolean) {
    const { carAge, carTypeName, shipperId } = this.form.dataSource;
    return availableCars({ isHeader, driverId, carAge, carTypeName, shipperId });
  }

  /** Waits for the running requests. The driver comes first, because he decides the car. */
  async found() {
    await this.answers.selectDriver.settled();
    await Promise.all([this.answers.selectCar.settled(), this.answers.selectTruck.settled()]);
  }

  /** Ignores late answers. */
  forget() {
    for (const answers of Object.values(this.answers)) answers.forget();
  }
}
