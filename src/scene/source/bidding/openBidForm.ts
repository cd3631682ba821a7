import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { pressFor } from '../../../components/frame/pressFor';
import { Router } from '../../../platform/Router';
import { takesBids } from '../../../store/source/takesBids';

export interface Quotation {
  item: SourceOrderRecord;
  /** True if the carrier changes an earlier bid. */
  again: boolean;
  /** Called after a bid, and also if the bidding has ended. */
  biddingCallBack?: () => void;
}

/** Opens the form for a bid. If the bidding has ended, reloads the list instead. */
export async function openBidForm(quotation: Quotation) {
  const here = Router.here();
  const mayOpen = pressFor(quotation.item.id);
  if (!(await takesBids(quotation.item))) here.lead(() => quotation.biddingCallBack?.());
  else if (mayOpen()) Router.push('Bidding', quotation);
}
