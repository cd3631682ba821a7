import type { AssignTruckOfExceptionInput } from '../../../src/api/bill/CarrierOrderServiceProxy';
import type { Call, Service } from '../../Service';
import { found } from '../../world/Refusal';
import { orderOf, sourceOf } from '../../world/state';
import { replace } from '../../world/trouble';
import { sentWaybill } from '../../world/waybill';
import { wordCarrierOrder } from '../words/carrierOrder';
import { wordSource } from '../words/source';

export const CarrierOrder: Service = {
  get: {
    /** The load of a truck in trouble, with exactly what that truck was to carry. */
    GetCarrierOrderDetailForException(call: Call<{ id: string }>) {
      const { world, caller, input } = call;
      const waybill = sentWaybill(world, caller, found(world.troubles.get(input.id)).waybillId);
      const order = orderOf(world, waybill);
      const words = order ? wordCarrierOrder(call, order) : wordSource(call, sourceOf(world, waybill));
      return { ...words, residueQty: waybill.planQty, assignableQty: waybill.planQty, scrambleResidueQty: 0 };
    },
  },
  post: {
    AssignTruckOfException({ world, caller, input }: Call<AssignTruckOfExceptionInput>) {
      replace(world, caller, input);
    },
  },
};
