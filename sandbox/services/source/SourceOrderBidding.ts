/*
 * Answers the calls about bids, for the carriers who make them and for the owner who chooses.
 * Carriers list loads and send a price through `bid`; the owner opens bidding, compares the bids,
 * picks a winner or closes it through `world/source`.
 */
import type { BidInput } from '../../../src/api/bill/SourceOrderBiddingServiceProxy';
import type { SourcePublishInput } from '../../../src/api/bill/SourceOrderServiceProxy';
import type { Call, Service } from '../../Service';
import { bid } from '../../world/bidding';
import { bidLoads } from '../../world/lists';
import * as source from '../../world/source';
import { filterOf, itemsOf, type Query } from '../answers/listQuery';
import { describeBid, describeSource } from '../answers/source';

/**
 * Makes the handler for one of two lists, which differ only in the `isQuoted` flag passed to
 * `bidLoads`.
 */
const loads = (isQuoted: boolean) => (call: Call<Query>) =>
  itemsOf(call, bidLoads(call.world, call.caller, isQuoted, filterOf(call.input)), describeSource);

/**
 * Publishing and reopening are the same step here, so a change affects both endpoints.
 */
const open = ({ world, caller, input }: Call<SourcePublishInput>) => source.openBidding(world, caller, input);

export const SourceOrderBidding: Service = {
  get: {
    GetWaitBiddingOrderList: loads(false),
    GetViewBiddingOrderList: loads(true),
    /** Sorted: first the winner, then by price. */
    GetCarrierBiddingList(call: Call<Query>) {
      // Looking up the load through `ownSource` comes before its bids are read.
      const { id } = source.ownSource(call.world, call.caller, call.input['Condition.SourceOrderId'] ?? '');
      const isWinner = (status: string) => (status === 'winning' ? 1 : 0);
      // With open bids of 90 and 80 and a winner of 85, the order is 85, 80, 90.
      const bids = call.world.bids
        .of('sourceId', id)
        .sort((a, b) => isWinner(b.status) - isWinner(a.status) || a.price - b.price);
      return itemsOf(call, bids, describeBid);
    },
  },
  post: {
    SourceOrderPublishBidding: open,
    ReOpenBidding: open,
    /** The input is in the query, not in the body. */
    CloseBidding: ({ world, caller, input }: Call<{ sourceOrderId: string }>) =>
      source.closeBidding(world, caller, input.sourceOrderId),
    ShipperWinningCarrier({ world, caller, input }: Call<{ id: string }>) {
      source.chooseWinner(world, caller, input.id);
    },
    CarrierBiddingPrice({ world, caller, input }: Call<BidInput>) {
      bid(world, caller, input);
    },
  },
};
