import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { Router } from '../../../platform/Router';
import { takesBids } from '../../../store/source/takesBids';

export interface Quotation {
  item: SourceOrderRecord;
  /** The carrier changes an earlier bid. */
  again: boolean;
  /** Called when the bid was made, and when the bidding turns out to be over. */
  biddingCallBack?: () => void;
}

/** Opens the form of a bid, unless the bidding is over meanwhile. */
export async function openBidForm(quotation: Quotation) {
  const here = Router.here();
  if (!(await takesBids(quotation.item))) here.lead(() => quotation.biddingCallBack?.());
  else if (here.isOnTop()) Router.push('Bidding', quotation);
}
