/*
 * Turns cars and drivers into the different shapes the app needs: list rows, full details, choices
 * for a dispatch and for binding. The describers take the call first and the record second, so
 * that a list can apply them to its rows. Whether somebody is busy, the rates and the bound cars
 * are not stored in the papers but worked out from the waybills and bindings at each request.
 */
import dayjs from 'dayjs';
import type { CarDetail, CarRow, DispatchCar } from '../../../src/api/auth/CarServiceProxy';
import type {
  BindableDriver,
  DispatchDriver,
  DriverDetail,
  DriverRow,
  OutsideDriver,
} from '../../../src/api/auth/DriverServiceProxy';
import type { Call } from '../../Service';
import type { WithoutTexts } from '../../Texts';
import { boundCar, boundDrivers, isInFleet, scoreOf } from '../../world/fleet';
import type { Car, Driver } from '../../world/Records';
import type { World } from '../../world/World';

/**
 * One waybill in these four states is enough. Others, such as refused ones, leave the car or
 * driver free.
 */
const isUnderWay = (world: World, by: 'driverId' | 'carId', id: string) =>
  world.waybills
    .of(by, id)
    .some(({ status }) => ['goingLoad', 'loadable', 'onRoad', 'arrived'].includes(status));

/** The owner of a car or driver, and whether the user may edit it. */
const describeOwner = ({ world, caller }: Call<unknown>, { id, enterpriseId }: Car | Driver) => ({
  isBelongLogin: enterpriseId
    ? enterpriseId === caller.enterpriseId
    : isInFleet(world, caller.enterpriseId, id),
  ascriptionEnterpriseID: enterpriseId,
  ascriptionType: enterpriseId ? ('enterprise' as const) : ('none' as const),
  ascriptionTypeName: world.enterprises.get(enterpriseId)?.name ?? '个人',
});

/**
 * The call is not used, but it keeps the signature that itemsOf expects of a describer.
 */
export const describeCar = (
  _call: Call<unknown>,
  { id, plateNumber, auditState }: Car,
): WithoutTexts<CarRow> => ({
  id,
  carID: id,
  plateNumber,
  auditState,
});

export function describeCarDetail(call: Call<unknown>, car: Car) {
  const { id, papers, timestamp, isStart, auditState } = car;
  // The extension is taken out of the papers because the answer has it under another name,
  // carExtOutput, with extra text fields.
  const { carExtInput: ext, ...rest } = papers;
  // The papers come first, so the owner and the fields below replace any of the same name. The
  // fields ending in Show and _Str repeat the papers unchanged; carryCapacityShow therefore stays
  // in kilograms.
  return {
    ...rest,
    ...describeOwner(call, car),
    id,
    timestamp,
    isStart,
    auditState,
    vehicleCondition: isUnderWay(call.world, 'carId', id) ? 'busy' : 'free',
    carryCapacityShow: papers.carryCapacity,
    totalMassShow: papers.totalMass,
    approvedLoadCapacityShow: papers.approvedLoadCapacity,
    carWidthShow: papers.carWidth,
    carLengthShow: papers.carLength,
    carHeightShow: papers.carHeight,
    transportationlicenseEndTime_Str: papers.transportationlicenseEndTime,
    drivinglicenseEndTime_Str: papers.drivinglicenseEndTime,
    carExtOutput: {
      ...ext,
      annualReviewStrTime_Str: ext.annualReviewStrTime,
      annualReviewEndTime_Str: ext.annualReviewEndTime,
      roadTransportCertificateStrTime_Str: ext.roadTransportCertificateStrTime,
    },
  } satisfies WithoutTexts<CarDetail>;
}

/** `carryCapacity` is in tonnes here, but in kilograms in the papers. */
export const describeDispatchCar = (
  { world }: Call<unknown>,
  { id, plateNumber, papers }: Car,
): DispatchCar => ({
  carId: id,
  plateNumber,
  carType: papers.carType,
  carryCapacity: Number(papers.carryCapacity || papers.approvedLoadCapacity) / 1000,
  driverId: boundDrivers(world, id)[0]?.id ?? '',
});

/**
 * The basis of the driver rows: describeDriver and describeOutsideDriver spread it and add their
 * own fields, so a change here reaches all three answers. The phone number serves as the login
 * name.
 */
export const describeBindable = (_call: Call<unknown>, { id, name, phone, papers }: Driver) =>
  ({
    id,
    name,
    loginAccountName: phone,
    headPicture: '',
    drivinglicenceType: papers.drivinglicenceType,
  }) satisfies BindableDriver;

export const describeDriver = (call: Call<unknown>, driver: Driver): WithoutTexts<DriverRow> => ({
  ...describeBindable(call, driver),
  auditState: driver.auditState,
  isStart: driver.isStart,
});

export const describeOutsideDriver = (call: Call<unknown>, driver: Driver): OutsideDriver => ({
  ...describeBindable(call, driver),
  score: scoreOf(call.world, driver),
});

export function describeDriverDetail(call: Call<unknown>, driver: Driver) {
  const { world } = call;
  const { id, papers, timestamp, isStart, auditState } = driver;
  const { driverExtInput: ext, ...rest } = papers;
  const trips = world.waybills.of('driverId', id);
  // Every waybill that was not refused counts as taken, whatever became of it later. With 8
  // waybills and 1 refused, 7 / 8 is 87.5, shown as 88%. Without waybills the rate is an empty
  // text, not 0%.
  const taken = trips.filter(({ status }) => status !== 'refused').length;
  // The sex comes from the last digit but one of the identity number, which is odd for men: a 3
  // gives male, a 4 female.
  return {
    ...rest,
    ...describeOwner(call, driver),
    id,
    timestamp,
    isStart,
    auditState,
    sex: Number(papers.idNo.at(-2)) % 2 ? 'male' : 'female',
    orderReceivStatus: isUnderWay(world, 'driverId', id) ? 'resting' : 'orderReceiving',
    orderRate: trips.length ? `${Math.round((taken / trips.length) * 100)}%` : '',
    idCardStrTime_Str: papers.idCardStrTime,
    idCardEndTime_Str: papers.idCardEndTime,
    driverExtOutput: {
      ...ext,
      continuingEducationStrTime_Str: ext.continuingEducationStrTime,
      continuingEducationEndTime_Str: ext.continuingEducationEndTime,
      sincerityAssessmentStrTime_Str: ext.sincerityAssessmentStrTime,
      sincerityAssessmentEndTime_Str: ext.sincerityAssessmentEndTime,
    },
  } satisfies WithoutTexts<DriverDetail>;
}

/** How long a driver has driven for the platform, and his cars. */
export function describeDriverSupplement({ world }: Call<unknown>, { id }: Driver) {
  // The count starts at the first waybill in the list, so it relies on the waybills of a driver
  // being in order of time. The day of the first order counts as 1: an order from 3 days and 5
  // hours ago gives 3 + 1 = 4. A driver without waybills gets 0.
  const [first] = world.waybills.of('driverId', id);
  // The second call asks for the trailer. A missing car becomes an empty list, which flatMap
  // drops, so a driver with only a truck gets one plate number and no separator.
  const cars = [boundCar(world, id), boundCar(world, id, false)].flatMap(car => car?.plateNumber ?? []);
  return {
    countDuration: first ? dayjs().diff(first.orderDate, 'day') + 1 : 0,
    bindCarNumber: cars.join('、'),
  };
}

/** `plateNumber` is that of the truck or of the trailer, by `isHead`. */
export const describeDispatchDriver =
  (isHead: boolean) =>
  ({ world }: Call<unknown>, driver: Driver): DispatchDriver => ({
    driverId: driver.id,
    driverName: driver.name,
    phone: driver.phone,
    phoneA: driver.phone,
    drivinglicenceType: driver.papers.drivinglicenceType,
    socre: scoreOf(world, driver),
    plateNumber: boundCar(world, driver.id, isHead)?.plateNumber ?? '',
  });
