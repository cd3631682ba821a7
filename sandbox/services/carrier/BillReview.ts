/*
 * Passes a carrier's answer to an order on to the order module. Refusing also needs a cause, which
 * goes along unchanged.
 */
import type { Call, Service } from '../../Service';
import * as order from '../../world/carrierOrder';

export const BillReview: Service = {
  post: {
    AcceptCarrierOrder: ({ world, caller, input }: Call<{ billId: string }>) =>
      order.accept(world, caller, input.billId),
    DisallowCarrierOrder: ({ world, caller, input }: Call<{ billId: string; refusedCause: string }>) =>
      order.refuse(world, caller, input.billId, input.refusedCause),
  },
};
