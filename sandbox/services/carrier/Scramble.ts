/*
 * Lets a carrier offer an order to drivers, close the offer, and confirm or refuse the drivers who
 * answer it. Opening and closing belong to the order module, and the single reservations to the
 * scramble module. The list of reservations is the one handler here that builds its answer itself.
 */
import type {
  CarrierOrderToScrambleInput,
  CloseScrambleInput,
  DriverScrambleListInput,
  SubmitScrambleInput,
} from '../../../src/api/bill/ScrambleServiceProxy';
import type { Call, Service } from '../../Service';
import * as order from '../../world/carrierOrder';
import * as scramble from '../../world/scramble';
import { describeReservation } from '../answers/carrierOrder';

export const Scramble: Service = {
  post: {
    CarrierOrderToScramble: ({ world, caller, input }: Call<CarrierOrderToScrambleInput>) =>
      order.offerToDrivers(world, caller, input),
    CloseScramble: ({ world, caller, input }: Call<CloseScrambleInput>) =>
      order.closeToDrivers(world, caller, input.billId),
    GetDriverScrambleListByBillId(call: Call<DriverScrambleListInput>) {
      const { world, caller, input } = call;
      // The publication is looked up for the caller before its reservations are read, so the id in
      // the request alone is not enough.
      const { publication } = scramble.ownPublication(world, caller, input.condition.scrambleInfoId);
      const { skipCount, maxResultCount } = input;
      const reservations = world.reservations.of('publicationId', publication.id).reverse();
      // The end is the start plus the size: a skipCount of 20 and a maxResultCount of 10 give
      // positions 20 to 29. Past the end the page is empty.
      const page = reservations.slice(skipCount, skipCount + maxResultCount);
      return { items: page.map(each => describeReservation(call, each)) };
    },
    DriverScrambleConFirm: ({ world, caller, input }: Call<{ driverScrambleId: string }>) =>
      scramble.confirm(world, caller, input.driverScrambleId),
    DriverScrambleRefused: ({ world, caller, input }: Call<{ driverScrambleId: string }>) =>
      scramble.refuse(world, caller, input.driverScrambleId),
    SubmitScramble({ world, caller, input }: Call<SubmitScrambleInput>) {
      scramble.submit(world, caller, input);
    },
  },
};
