/*
 * Manages the drivers of the caller's enterprise and shows who is bound to a truck. Three small
 * helpers carry the shared rules: one finds an own driver, one finds the drivers of an own truck,
 * and one matches the search text. The handlers combine them with the fleet module, which makes
 * all changes, and choose how much of a driver the answer shows.
 */
import type {
  CreateEnterpriseDriverInput,
  UpdateDriverInput,
} from '../../../src/api/auth/DriverServiceProxy';
import type { Call, Service } from '../../Service';
import {
  addableDrivers,
  boundDrivers,
  createDriver,
  driversOf,
  join,
  leave,
  ownMember,
  updateDriver,
} from '../../world/fleet';
import { matches } from '../../world/matches';
import type { Driver as DriverRecord } from '../../world/Records';
import {
  describeBindable,
  describeDriver,
  describeDriverDetail,
  describeDriverSupplement,
  describeOutsideDriver,
} from '../answers/fleet';
import { itemsOf, type Query } from '../answers/listQuery';

/**
 * Details go through this lookup, which hands the record to ownMember together with the caller's
 * enterprise.
 */
const ownDriver = ({ world, caller }: Call<unknown>, id: string) =>
  ownMember(world, caller.enterpriseId, world.drivers.get(id));

/**
 * Ownership is checked on the truck and not on its drivers. A missing id is looked up as an empty
 * text.
 */
const driversBoundTo = ({ world, caller }: Call<unknown>, carId = '') =>
  boundDrivers(world, ownMember(world, caller.enterpriseId, world.cars.get(carId)).id);

/**
 * One search text is compared with both name and phone, so a user can type either.
 */
const isNamed = ({ name, phone }: DriverRecord, text?: string) => matches(text, name, phone);

export const Driver: Service = {
  get: {
    GetAvailableDriverList(call: Call<Query>) {
      const { 'Condition.Text': text, 'Condition.AuditState': state } = call.input;
      // A missing state sets no filter, so drivers who have not passed the audit are listed as
      // well.
      const drivers = driversOf(call.world, call.caller.enterpriseId).filter(
        driver => isNamed(driver, text) && (!state || driver.auditState === state),
      );
      return itemsOf(call, drivers, describeDriver);
    },
    // This handler and the next find the driver in the same way. They differ in the spelling of
    // the id field and in the description they return.
    GetDriverDetail: (call: Call<{ DriverID: string }>) =>
      describeDriverDetail(call, ownDriver(call, call.input.DriverID)),
    AppDriverDetail: (call: Call<{ Id: string }>) =>
      describeDriverSupplement(call, ownDriver(call, call.input.Id)),
    GetNoUseDriverList(call: Call<Query>) {
      // These drivers can still be added to the fleet, so they get a description of their own.
      const around = addableDrivers(call.world, call.caller.enterpriseId);
      return itemsOf(
        call,
        around.filter(driver => isNamed(driver, call.input['Condition.Text'])),
        describeOutsideDriver,
      );
    },
    GetBindDriverList: (call: Call<Query>) =>
      itemsOf(call, driversBoundTo(call, call.input['Condition.CarId']), describeBindable),
    /** The drivers who are not bound to this car yet. */
    GetDriverListBindByCarId(call: Call<Query>) {
      const { 'Condition.CarId': carId, 'Condition.SearchKey': text } = call.input;
      const bound = driversBoundTo(call, carId);
      // Drivers are compared as objects, not by id. This works only while driversOf and
      // boundDrivers give the same record objects: with copies, the bound drivers would show up
      // here again. Unlike the list for a dispatch, this one does not look at isStart.
      const free = driversOf(call.world, call.caller.enterpriseId).filter(
        driver => driver.auditState === 'audited' && !bound.includes(driver) && isNamed(driver, text),
      );
      return itemsOf(call, free, describeBindable);
    },
  },
  post: {
    CreateEnterpriseDriver({ world, caller, input }: Call<CreateEnterpriseDriverInput>) {
      createDriver(world, caller.enterpriseId, input);
    },
    // The id is split off, so papers holds only the fields to change.
    UpdateDriverData: ({ world, caller, input: { driverID, ...papers } }: Call<UpdateDriverInput>) =>
      updateDriver(world, caller.enterpriseId, driverID, papers),
    // Several drivers can leave in one request, while joining takes one id at a time.
    DeleteAvailableDriver: ({ world, caller, input }: Call<{ ids: string[] }>) =>
      leave(world, caller.enterpriseId, input.ids),
    CreateAvailableDriver: ({ world, caller, input }: Call<{ driverID: string }>) =>
      join(world, caller.enterpriseId, input.driverID),
  },
};
