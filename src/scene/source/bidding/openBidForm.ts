import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { Router } from '../../../platform/Router';
import { takesBids } from '../../../store/source/takesBids';

export interface Quotation {
  item: SourceOrderRecord;
  /** The carrier has bid before: only its price is new. */
  again: boolean;
  /** A bid was made, or none can be made any more. */
  biddingCallBack?: () => void;
}

/** Opens the form of a bid, unless the bidding is over meanwhile. */
export async function openBidForm(quotation: Quotation) {
  const scene = Router.currentScene;
  if (!(await takesBids(quotation.item))) quotation.biddingCallBack?.();
  else if (Router.currentScene === scene) Router.push('Bidding', quotation);
}
