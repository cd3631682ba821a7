/*
 * Supports sending another truck when one has a problem. The app first reads the order with the
 * quantity to take over, then posts the new truck, which is handed to replace.
 */
import type { AssignTruckOfExceptionInput } from '../../../src/api/bill/CarrierOrderServiceProxy';
import type { Call, Service } from '../../Service';
import { found } from '../../world/Refusal';
import { orderOf, sourceOf } from '../../world/state';
import { replace } from '../../world/trouble';
import { sentWaybill } from '../../world/waybill';
import { describeCarrierOrder } from '../answers/carrierOrder';
import { describeSource } from '../answers/source';

export const CarrierOrder: Service = {
  get: {
    /** The order of a truck with a problem. The quantity is that of the truck, for another truck to take over. */
    GetCarrierOrderDetailForException(call: Call<{ id: string }>) {
      const { world, caller, input } = call;
      // The id in the request is that of the problem, not of the order, so the way leads from the
      // problem to its waybill.
      const waybill = sentWaybill(world, caller, found(world.troubles.get(input.id)).waybillId);
      const order = orderOf(world, waybill);
      // A truck sent without a carrier has no carrier order, so its goods source is described
      // instead.
      const fields = order
        ? describeCarrierOrder(call, order)
        : describeSource(call, sourceOf(world, waybill));
      // These must follow the spread to replace the order's own quantities. For a truck with 30
      // planned, both become 30, however much the order has left.
      return {
        ...fields,
        residueQty: waybill.planQty,
        assignableQty: waybill.planQty,
        scrambleResidueQty: 0,
      };
    },
  },
  post: {
    AssignTruckOfException({ world, caller, input }: Call<AssignTruckOfExceptionInput>) {
      replace(world, caller, input);
    },
  },
};
