/*
 * Offers the drivers and trucks that can be chosen for a dispatch, and names the expired papers of
 * a chosen pair. Both lists first settle whose fleet is meant, then filter it, and then move the
 * best matches to the top. Binding and truck type only change the order, while readiness, search
 * text and age decide what is in the list.
 */
import dayjs from 'dayjs';
import type { Call, Service } from '../../Service';
import { boundCar, boundDrivers, carsOf, dispatchableCar, driversOf, knownDriver } from '../../world/fleet';
import { matches } from '../../world/matches';
import { expiredOfCar, expiredOfDriver } from '../../world/papers';
import type { Car as CarRecord, Driver as DriverRecord } from '../../world/Records';
import { found } from '../../world/Refusal';
import { describeDispatchCar, describeDispatchDriver } from '../answers/fleet';
import { itemsOf, type Query } from '../answers/listQuery';

/** The owner of the trucks for a dispatch: the user's enterprise, or a shipper for whom it publishes. */
function fleetOwner({ world, caller, input }: Call<Query>) {
  // An empty or missing id means the caller's own enterprise.
  const id = input['Condition.EnterpriseId'] || caller.enterpriseId;
  const isAllowed =
    id === caller.enterpriseId || world.enterprises.get(caller.enterpriseId)?.shippers.includes(id);
  return found(isAllowed ? id : undefined);
}

/**
 * Both conditions are needed: a driver or truck that passed the audit but is not started stays out
 * of the lists.
 */
const isReady = ({ auditState, isStart }: CarRecord | DriverRecord) => auditState === 'audited' && isStart;
/**
 * The last argument keeps the fraction, so four and a half years give about 4.5 and not 4.
 */
const yearsSince = (day: string) => dayjs().diff(day, 'year', true);

/** Sorts bound drivers or cars to the top. The others stay in the list. */
const first = <Row>(rows: Row[], isFirst: (row: Row) => boolean) =>
  [...rows].sort((a, b) => Number(isFirst(b)) - Number(isFirst(a)));

export const Driver: Service = {
  get: {
    GetAvailableDriverByOrgCode(call: Call<Query>) {
      const { world, input } = call;
      const key = input['Condition.Key'];
      const plate = input['Condition.BindPlateNumber'];
      // Anything but the text 'false' counts as true, also a missing value.
      const isHead = input['Condition.IsHead'] !== 'false';
      // This is a minimum. With 3, a driver registered for 2.5 years is left out and one with 3.5
      // years stays. Missing or unreadable numbers become 0, which sets no minimum.
      const years = Number(input['Condition.DriveAge']) || 0;
      const drivers = driversOf(world, fleetOwner(call)).filter(
        driver =>
          isReady(driver) &&
          matches(key, driver.name, driver.phone) &&
          !(years > yearsSince(driver.papers.driverRegDate)),
      );
      // The check on plate matters: without it, a request with no plate would put drivers with no
      // bound car on top, as undefined equals undefined.
      const ordered = first(
        drivers,
        ({ id }) => !!plate && boundCar(world, id, isHead)?.plateNumber === plate,
      );
      return { listAvailableDriverOutput: itemsOf(call, ordered, describeDispatchDriver(isHead)).items };
    },
    // Either id may be missing and then adds nothing, so a request with neither gets an empty
    // list. The driver's papers come before the truck's.
    GetImgTops({ world, caller: { enterpriseId }, input }: Call<{ DriverId?: string; CarId?: string }>) {
      const { DriverId: driver, CarId: car } = input;
      const papers = [
        ...(driver ? expiredOfDriver(world, knownDriver(world, enterpriseId, driver)) : []),
        ...(car ? expiredOfCar(world, dispatchableCar(world, enterpriseId, car)) : []),
      ];
      return papers.map(name => ({ error: `${name}已过期` }));
    },
  },
};

export const Car: Service = {
  get: {
    GetAvailableCarByOrgCode(call: Call<Query>) {
      const { world, input } = call;
      const key = input['Condition.Key'];
      const driverId = input['Condition.DriverId'];
      const isHead = input['Condition.IsHead'] !== 'false';
      // Here the age is a maximum, unlike the drivers' one. With 5, a truck of 5.2 years is left
      // out. Missing, unreadable or 0 becomes infinity, which sets no limit.
      const years = Number(input['Condition.CarAge']) || Number.POSITIVE_INFINITY;
      const type = input['Condition.CarTypeName'];
      const cars = carsOf(world, fleetOwner(call)).filter(
        car =>
          isReady(car) &&
          car.isHead === isHead &&
          matches(key, car.plateNumber) &&
          !(yearsSince(car.papers.registrationDate) > years),
      );
      // The sort is stable, so the later sort by binding ranks higher and keeps this order within
      // its groups. From A, B with the right type and C bound to the driver, this step gives B, A,
      // C and the next one C, B, A.
      const fitting = first(cars, car => !!type && car.papers.carType === type);
      const isBound = ({ id }: CarRecord) => boundDrivers(world, id).some(driver => driver.id === driverId);
      // The rows stay plain records at this point, because isBound has to look at them once more
      // below.
      const { items } = itemsOf(call, first(fitting, isBound), (_call, car) => car);
      // A car may have several drivers. Answer the one in the request.
      return items.map(car => ({
        ...describeDispatchCar(call, car),
        ...(driverId && isBound(car) && { driverId }),
      }));
    },
  },
};
