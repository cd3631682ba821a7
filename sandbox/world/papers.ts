import dayjs from 'dayjs';
import type { Car, Driver, Enterprise } from './Records';
import type { World } from './World';

/** Parsed by `dayjs`, as the app sends dates without leading zeros. */
const isOver = (world: World, endTime = '') =>
  endTime !== '' && dayjs(endTime).isBefore(world.now().slice(0, 10));

/** The names of a driver's expired papers. */
export function expiredOfDriver(world: World, { papers }: Driver) {
  const ends = {
    身份证: papers.idCardEndTime,
    驾驶证: papers.driverLicenseEndTime,
    从业资格证: papers.workQualificationeEndTime,
  };
  return Object.entries(ends).flatMap(([name, end]) => (isOver(world, end) ? name : []));
}

/** The names of the expired papers of a car or trailer. */
export function expiredOfCar(world: World, { papers }: Car) {
  const ends = {
    行驶证: papers.drivinglicenseEndTime,
    道路运输证: papers.transportationlicenseEndTime,
    年审: papers.carExtInput?.annualReviewEndTime,
  };
  return Object.entries(ends).flatMap(([name, end]) => (isOver(world, end) ? name : []));
}

/** The names of an enterprise's expired papers. */
export function expiredOfEnterprise(world: World, { papers }: Enterprise) {
  const ends = { 营业执照: papers.businesslicenseEndTime, 法人身份证: papers.legalpersonIdCardEndTime };
  return Object.entries(ends).flatMap(([name, end]) => (isOver(world, end) ? name : []));
}
