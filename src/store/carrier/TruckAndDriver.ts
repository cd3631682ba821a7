import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import { FilledIn } from '../../model/FilledIn';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { availableCars, availableDrivers } from './availableFleet';
import type { DispatchForm } from './dispatchForm';

type Field = 'selectDriver' | 'selectCar' | 'selectTruck';

const carField = (isHeader: boolean) => (isHeader ? 'selectCar' : 'selectTruck');

/** A car also has the id of its driver. */
const idOf = ({ carId, driverId }: Partial<DispatchCar & DispatchDriver>) => carId ?? driverId;

/**
 * Fills in what belongs together. Choosing a car also fills in its driver. Choosing a driver also fills in his car
 * and trailer. What was filled in for a choice goes with it.
 */
export class TruckAndDriver {
  /** A choice by the user cancels the running request for that field. */
  private readonly answers = {
    selectDriver: new LatestAnswer(),
    selectCar: new LatestAnswer(),
    selectTruck: new LatestAnswer(),
  };

  /** The ids of the driver, car and trailer that were not chosen by the user. */
  private readonly filledIn = new FilledIn();

  /** `onDriver` is called when the form has another driver, or none any more. */
  constructor(
    private readonly form: DispatchForm,
    private readonly onDriver: () => void,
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
    const isNew = driver.driverId !== this.form.selectDriver.driverId;
    this.answers.selectDriver.forget();
    this.filledIn.note('selectDriver', undefined);
    this.setDriver(driver);
    if (!isNew) return;
    this.findCar(true);
    this.findCar(false);
  }

  private setDriver(driver: Partial<DispatchDriver>) {
    if (driver.driverId !== this.form.selectDriver.driverId)
      for (const field of ['selectCar', 'selectTruck'] as const)
        if (this.isOpen(field)) this.form[field] = {};
    this.form.selectDriver = driver;
    this.onDriver();
  }

  private isOpen(field: Field) {
    return this.filledIn.isOpen(field, idOf(this.form[field]));
  }

  chooseCar(car: DispatchCar, isHeader: boolean) {
    const field = carField(isHeader);
    const isNew = car.carId !== this.form[field].carId;
    if (isNew) this.clearCar(isHeader);
    // The car decides the driver, also if its trailer was chosen first.
    if (isNew && isHeader && this.isOpen('selectDriver')) this.clearDriver();
    this.answers[field].forget();
    this.filledIn.note(field, undefined);
    this.form[field] = car;
    this.form.isCar = isHeader;
    const { selectDriver, selectCar } = this.form;
    if (!selectDriver.driverId && (isHeader || !selectCar.carId)) this.findDriver(isHeader);
  }

  clearDriver() {
    this.forget();
    this.setDriver({});
  }

  clearCar(isHeader: boolean) {
    const field = carField(isHeader);
    const { selectDriver, [field]: car } = this.form;
    this.answers[field].forget();
    this.form[field] = {};
    // The driver was filled in for this car, or is still being looked up.
    const isItsDriver = !!car.carId && [undefined, car.plateNumber].includes(selectDriver.plateNumber);
    if (isItsDriver && this.isOpen('selectDriver')) this.clearDriver();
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
      this.filledIn.note('selectDriver', driver.driverId);
      this.setDriver(driver);
      if (!this.isOpen(carField(!isHeader))) return;
      // The car may have several drivers.
      this.findCar(!isHeader, driverId === driver.driverId ? cars : undefined);
    });
  }

  /** Finds the car or the trailer of the driver. */
  findCar(isHeader = false, cars = this.carsFor(this.form.selectDriver.driverId, isHeader)) {
    const field = carField(isHeader);
    return this.answers[field].take(cars, found => {
      const car = found.find(({ driverId }) => driverId === this.form.selectDriver.driverId);
      if (!car || car.carId === this.form[field].carId) return;
      if (!this.isOpen(field)) Toast.info(`${isHeader ? '车辆' : '挂车'}已换为该司机的${car.plateNumber}`);
      this.form[field] = car;
      this.filledIn.note(field, car.carId);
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
