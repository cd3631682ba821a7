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

  /** `onDriver` is called whenever a driver is chosen, filled in or removed. */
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
    const isSame = driver.driverId === this.form.selectDriver.driverId;
    this.answers.selectDriver.forget();
    if (isSame) this.onDriver();
    else this.setDriver(driver);
    this.filledIn.forget('selectDriver');
    if (isSame && this.form.selectCar.carId) return;
    this.findCar(true);
    this.findCar(false);
  }

  private setDriver(driver: Partial<DispatchDriver>) {
    const { selectDriver, selectCar, selectTruck } = this.form;
    const { driverId } = selectTruck;
    // If the user has chosen the car, its trailer stays, whoever drives it. Another one goes with the chosen driver.
    const isHis =
      driverId === selectDriver.driverId && driverId !== selectCar.driverId && !this.isOpen('selectDriver');
    if (this.isOpen('selectCar') || isHis) this.dropTrailer(driver);
    if (this.isOpen('selectCar')) this.form.selectCar = {};
    this.form.selectDriver = driver;
    this.onDriver();
  }

  /** Removes a trailer that was filled in, unless it is that of the driver. */
  private dropTrailer({ driverId }: Partial<DispatchDriver>) {
    if (this.isOpen('selectTruck') && this.form.selectTruck.driverId !== driverId) this.form.selectTruck = {};
  }

  private isOpen(field: Field) {
    return this.filledIn.isOpen(field, idOf(this.form[field]));
  }

  /** Whether the driver follows this car or trailer: the user has not chosen him, and a chosen car comes first. */
  private leadsDriver(isHeader: boolean) {
    return this.isOpen('selectDriver') && (isHeader || this.isOpen('selectCar'));
  }

  private setCar(car: Partial<DispatchCar>, isHeader: boolean) {
    if (isHeader) this.dropTrailer(this.isOpen('selectDriver') ? {} : this.form.selectDriver);
    this.form[carField(isHeader)] = car;
  }

  chooseCar(car: DispatchCar, isHeader: boolean) {
    const field = carField(isHeader);
    const isSame = car.carId === this.form[field].carId && !!this.form.selectDriver.driverId;
    this.answers[field].forget();
    if (!isSame) this.setCar(car, isHeader);
    this.filledIn.forget(field);
    this.form.isCar = isHeader;
    if (isSame || !this.leadsDriver(isHeader)) return;
    this.clearDriver();
    this.findDriver(isHeader);
  }

  clearDriver() {
    this.forget();
    this.setDriver({});
  }

  clearCar(isHeader: boolean) {
    const field = carField(isHeader);
    const isChosen = !this.isOpen(field);
    this.answers[field].forget();
    this.setCar({}, isHeader);
    if (isChosen && this.leadsDriver(isHeader)) this.clearDriver();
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
      this.setCar(car, isHeader);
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
