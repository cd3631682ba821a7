/*
 * Serves carrier orders to the app: lists, one detail, counts by status, and the steps that
 * dispatch, end or revoke an order. Reads go through the caller's own or visible records before
 * they are described. Dispatching can involve a payment, so it runs inside payAtBank, while the
 * other posts call the order module directly.
 */
import type { CarrierStatistics } from '../../../src/api/bill/CarrierOrderServiceProxy';
import type { DispatchInput } from '../../../src/api/bill/Dispatch';
import type { Call, Service } from '../../Service';
import * as order from '../../world/carrierOrder';
import { ordersOf } from '../../world/lists';
import { ownSource } from '../../world/source';
import { describeCarrierOrder } from '../answers/carrierOrder';
import { filterOf, itemsOf, type Query } from '../answers/listQuery';
import { isFromWallet, payAtBank } from '../pay/atBank';

export const CarrierOrder: Service = {
  get: {
    GetListForApp: (call: Call<Query>) =>
      itemsOf(call, ordersOf(call.world, call.caller, filterOf(call.input)), describeCarrierOrder),
    GetListForSourceOrderDetail(call: Call<Query>) {
      // The source is looked up for the caller first, and the orders are then read by the id of
      // the source found. A missing id becomes an empty text.
      const { id } = ownSource(call.world, call.caller, call.input['Condition.SourceOrderId'] ?? '');
      // Reversing puts the last order of the stored sequence on top.
      return itemsOf(call, call.world.orders.of('sourceId', id).reverse(), describeCarrierOrder);
    },
    GetDetail: (call: Call<{ id: string }>) =>
      describeCarrierOrder(call, order.visibleOrder(call.world, call.caller, call.input.id)),
    GetAppCarrierStatistics({
      world,
      caller,
      input: { TimeStart: from, TimeEnd: to },
    }: Call<{ TimeStart: string; TimeEnd: string }>): CarrierStatistics {
      // The names in the answer differ from the statuses: waittingDispatch counts 'waitAccept',
      // and dispatching counts 'running'.
      const count = (status: string) => ordersOf(world, caller, { status, from, to }).length;
      return {
        waittingDispatch: count('waitAccept'),
        dispatching: count('running'),
        refused: count('refused'),
        finish: count('finish'),
      };
    },
  },
  post: {
    // The callback must work on the world that payAtBank hands to it, not on call.world. The
    // second argument tells whether the money comes from the wallet.
    AssignTurck: (call: Call<DispatchInput>) =>
      payAtBank(call, isFromWallet(call.input), world => order.dispatch(world, call.caller, call.input)),
    UpdateStatusToEnd: ({ world, caller, input }: Call<{ carrierOrderId: string }>) =>
      order.end(world, caller, input.carrierOrderId),
    UpdateStatusToBackout: ({ world, caller, input }: Call<{ carrierOrderId: string; reason: string }>) =>
      order.revoke(world, caller, input.carrierOrderId, input.reason),
  },
};
