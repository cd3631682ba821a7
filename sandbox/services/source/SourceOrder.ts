/*
 * Answers the calls about loads: listing, reading, creating, publishing, assigning and dispatching
 * them. The rules live in `world/source`; the handlers unpack the input, pass on the world and the
 * caller, and shape the answer with the describe functions. Reading goes through `visibleSource`
 * or `ownSource`, which get the caller and so can tell who is asking. Dispatching is the one
 * action that may need a payment first, so it goes through `payAtBank`.
 */
import type { DispatchInput } from '../../../src/api/bill/Dispatch';
import type {
  AssignCarrierInput,
  EditOrderInput,
  RouteDistance,
  SourceOrderInput,
  SourcePublishInput,
} from '../../../src/api/bill/SourceOrderServiceProxy';
import type { SourceOrderImplementWay } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { kilometres } from '../../world/distances';
import { sourcesOf } from '../../world/lists';
import { carriersOf } from '../../world/people';
import { found } from '../../world/Refusal';
import * as source from '../../world/source';
import { itemsOf, type Query } from '../answers/listQuery';
import { describeSource, describeSourceForm } from '../answers/source';
import { isFromWallet, payAtBank } from '../pay/atBank';

export const SourceOrder: Service = {
  get: {
    GetSourceOrderList(call: Call<Query>) {
      const { world, caller, input } = call;
      // Translates the flat query keys into named filters. A key that is not sent stays undefined.
      const rows = sourcesOf(world, caller, {
        status: input['Condition.Status'],
        tab: input['Condition.TabStatus'],
        way: input['Condition.ImplementWay'] as SourceOrderImplementWay | undefined,
        from: input['Condition.BillDateStart'],
        to: input['Condition.BillDateEnd'],
        text: input['Condition.QueryKey'],
      });
      return itemsOf(call, rows, describeSource);
    },
    /** For the shipper, and for carriers who can bid. */
    GetDetail: (call: Call<{ id: string }>) =>
      describeSource(call, source.visibleSource(call.world, call.caller, call.input.id)),
    GetDetailForAgainCreate: (call: Call<{ id: string }>) =>
      describeSourceForm(call, source.ownSource(call.world, call.caller, call.input.id)),
    DeleteSourceOrder: ({ world, caller, input }: Call<{ id: string }>) =>
      source.remove(world, caller, input.id),
    /** The carriers to whom the owner can give this load. */
    GetAvailableEnterpriseList({ world, caller, input }: Call<{ BillId: string }>) {
      // `ownSource` comes first, so the list is built only for a load that it gives to this
      // caller. The carriers are then read from the load's owner, not from the caller's id.
      const { ownerId } = source.ownSource(world, caller, input.BillId);
      return carriersOf(world, found(world.enterprises.get(ownerId))).map(({ id, name, orgcode }) => ({
        id,
        name,
        orgcode,
      }));
    },
    ComputeDistance({ input }: Call<Record<string, string>>): RouteDistance {
      // `kilometres` gives the longer distance, by motorway, and the ordinary road is derived from
      // it.
      const motorway = kilometres(
        { longitude: input.StartLongitude, latitude: input.StartLatitude },
        { longitude: input.EndLongitude, latitude: input.EndLatitude },
      );
      // 250 km by motorway gives 250 / 1.08 = 231.48, rounded to 231 km. The rounding comes before
      // the factor 1000, so the number 231000 and the text `231公里` agree.
      const routine = Math.round(motorway / 1.08);
      return {
        routineRoadDistance: routine * 1000,
        routineRoadDistanceDescribe: `${routine}公里`,
        thruwayFristDistance: motorway * 1000,
        thruwayFristDistanceDescribe: `${motorway}公里`,
      };
    },
  },
  post: {
    // Only the id is answered, so the app must ask for the load again to see its details.
    CreateOrder: ({ world, caller, input }: Call<SourceOrderInput>) => source.create(world, caller, input).id,
    EditOrder: ({ world, caller, input }: Call<EditOrderInput>) => source.edit(world, caller, input).id,
    DelegatePlatform: ({ world, caller, input }: Call<SourcePublishInput>) =>
      source.delegate(world, caller, input),
    // The braces drop the result of `assign`, so the app gets no content back.
    AssignCarrier({ world, caller, input }: Call<AssignCarrierInput>) {
      source.assign(world, caller, input);
    },
    // The callback must use the `world` it is given, not `call.world`. `payAtBank` may first run
    // it on a copy, and with `call.world` that trial would already dispatch the load. If the
    // bank's page is used, the dispatch itself happens there.
    AssginTurck: (call: Call<DispatchInput>) =>
      payAtBank(call, isFromWallet(call.input), world => source.dispatch(world, call.caller, call.input)),
    UpdateStatusToEnd: ({ world, caller, input }: Call<{ billId: string }>) =>
      source.finish(world, caller, input.billId),
    UpdateStatusToUnpublished: ({ world, caller, input }: Call<{ orderId: string }>) =>
      source.withdraw(world, caller, input.orderId),
  },
};
