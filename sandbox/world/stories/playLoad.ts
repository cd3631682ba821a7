/*
 * A single load is played from its creation to the confirmed return bill, or up to an earlier
 * step. trucksAt finds pairs of driver and car that can fill the truck of a plot. playLoad then
 * runs its steps in order on the given world and sets the world clock before each, so the steps
 * are dated in sequence.
 */
import dayjs from 'dayjs';
import type { TruckListItem } from '../../../src/api/bill/Dispatch';
import * as order from '../carrierOrder';
import { reasonAgainst } from '../dispatch';
import { boundCar, driversOf, independentDrivers } from '../fleet';
import type { CarrierOrder, Waybill } from '../Records';
import * as returnBill from '../returnBill';
import { type Caller, callerOf } from '../rights';
import * as source from '../source';
import type { World } from '../World';
import { accept, reachNextNode } from '../waybill';
import { loadForm, type SampleLoad } from './loads';

/** The trucks of an enterprise, or of the independent drivers, that can be dispatched. */
export const trucksAt = (world: World, enterpriseId = '') =>
  (enterpriseId ? driversOf(world, enterpriseId) : independentDrivers(world)).flatMap(driver => {
    // A driver without a bound car, or with a reason against the driver or the car, yields an
    // empty array, which flatMap drops.
    const car = boundCar(world, driver.id);
    const isReady = car && !reasonAgainst(world, driver) && !reasonAgainst(world, car);
    return isReady ? { driverId: driver.id, carId: car.id } : [];
  });

interface Plot {
  shipperId: string;
  carrierId: string;
  load: SampleLoad & { quantity: number };
  /** The price for the shipper. `freight` is the price for the driver. */
  price: number;
  freight: number;
  truck: Pick<TruckListItem, 'driverId' | 'carId'>;
  begin: dayjs.ConfigType;
}

/** The number of steps in `playLoad`. */
export const PARTS = 11;

/** Plays the first `parts` steps of a load that a shipper gives to a carrier. */
export function playLoad(world: World, plot: Plot, parts: number) {
  const { shipperId, carrierId, load, price, freight, truck, begin } = plot;
  const as = (id: string): Caller => callerOf(world.enterprises.get(id));
  const [shipper, carrier] = [as(shipperId), as(carrierId)];
  world.clock = begin;
  const { id } = source.create(world, shipper, loadForm(world, shipperId, load));
  // Filled by the assigning and the dispatching step. The later closures read both variables when
  // they run, so the entries of `story` cannot be reordered freely.
  let given: CarrierOrder;
  let sent: Waybill;
  // A function, because `sent` has no value until the truck is dispatched.
  const confirmed = () => ({
    consignmentId: sent.id,
    acceptanceCode: sent.billCode.slice(-6),
    transportList: [],
  });
  const story = [
    () => {
      const share = { carrierId, planQty: String(load.quantity), price: String(price) };
      const carrierInfoList = [share as never];
      [given] = source.assign(world, shipper, {
        sourceOrderId: id,
        carrierInfoList,
        agreementStatus: 'unuse',
      });
    },
    () => order.accept(world, carrier, given.id),
    () => {
      const truckList = [{ ...truck, planQty: load.quantity, price: freight } as TruckListItem];
      sent = order.dispatch(world, carrier, { id: given.id, sourceOrderId: '', truckList, prePayInfo: null });
    },
    () => accept(world, sent),
    () => reachNextNode(world, sent),
    () => reachNextNode(world, sent),
    () => reachNextNode(world, sent),
    () => reachNextNode(world, sent),
    () => returnBill.confirmAsCarrier(world, carrier, confirmed()),
    () => returnBill.confirmAsShipper(world, shipper, confirmed()),
  ];
  // The creation above is the first part, so `parts` starts at 1: 1 runs nothing here, 4 runs
  // three entries, and 11 runs all ten.
  for (const [at, happens] of story.slice(0, parts - 1).entries()) {
    // Steps are two hours apart: the assignment is at `begin` plus 2 hours, the last confirmation
    // at plus 20.
    world.clock = dayjs(begin).add((at + 1) * 2, 'hour');
    happens();
  }
}
