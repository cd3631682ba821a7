/*
 * Manages the trucks of the caller's enterprise: lists and details, new trucks, changed papers,
 * joining and leaving the fleet, and binding to drivers. The enterprise id is taken from the
 * caller and not from the input, so a request cannot name another fleet. The fleet module makes
 * the changes, and the reads only filter and describe its records.
 */
import type {
  CarBinding,
  CreateEnterpriseCarInput,
  UpdateCarInput,
} from '../../../src/api/auth/CarServiceProxy';
import type { Call, Service } from '../../Service';
import {
  addableCars,
  bind,
  carsOf,
  createCar,
  join,
  leave,
  ownMember,
  unbind,
  updateCar,
} from '../../world/fleet';
import { matches } from '../../world/matches';
import { describeCar, describeCarDetail } from '../answers/fleet';
import { itemsOf, type Query } from '../answers/listQuery';

export const Car: Service = {
  get: {
    GetAvailableCarList(call: Call<Query>) {
      const { 'Condition.Text': text, 'Condition.AuditState': state } = call.input;
      // Text and state must both fit. Without a state, trucks in every audit state are listed.
      const cars = carsOf(call.world, call.caller.enterpriseId).filter(
        car => matches(text, car.plateNumber) && (!state || car.auditState === state),
      );
      return itemsOf(call, cars, describeCar);
    },
    // The record goes through ownMember before it is described, so the id in the request does not
    // decide alone.
    GetCarDetail: (call: Call<{ CarId: string }>) =>
      describeCarDetail(
        call,
        ownMember(call.world, call.caller.enterpriseId, call.world.cars.get(call.input.CarId)),
      ),
    // These trucks come from addableCars and not from the own fleet, so the answer is cut down to
    // id and plate.
    GetNoUseCarList(call: Call<Query>) {
      const plate = call.input['Condition.PlateNumber'];
      const cars = addableCars(call.world, call.caller.enterpriseId).filter(car =>
        matches(plate, car.plateNumber),
      );
      return itemsOf(call, cars, (_call, { id, plateNumber }) => ({ id, plateNumber }));
    },
  },
  post: {
    CreateEnterpriseCar({ world, caller, input }: Call<CreateEnterpriseCarInput>) {
      createCar(world, caller.enterpriseId, input);
    },
    // Taking carId out leaves only the fields to store in papers. Otherwise the id would be passed
    // on as one of them.
    UpdateCarData: ({ world, caller, input: { carId, ...papers } }: Call<UpdateCarInput>) =>
      updateCar(world, caller.enterpriseId, carId, papers),
    // The driver service calls the same leave and join. They get ids only, with nothing that says
    // whether trucks or drivers are meant.
    DeleteAvailableCar: ({ world, caller, input }: Call<{ ids: string[] }>) =>
      leave(world, caller.enterpriseId, input.ids),
    CreateAvailableCar: ({ world, caller, input }: Call<{ carID: string }>) =>
      join(world, caller.enterpriseId, input.carID),
    CreateCarBind: ({ world, caller, input: { carId, driverId } }: Call<CarBinding>) =>
      bind(world, caller.enterpriseId, carId, driverId),
    UnBindCar: ({ world, caller, input: { carId, driverId } }: Call<CarBinding>) =>
      unbind(world, caller.enterpriseId, carId, driverId),
  },
};
