import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { Router } from '../../../platform/Router';
import { takesBids } from '../../../store/source/takesBids';

export interface Quotation {
  item: SourceOrderRecord;
  /** True if the carrier changes an earlier bid. */
  again: boolean;
  /** Called after a bid, and also if the bidding has ended. */
  biddingCallBack?: () => void;
}

/**
 * While a press waits, the user may press the button of another load. Only the last press counts, as the form does not
 * name its load.
 */
const presses = new LatestAnswer();

/** Opens the form for a bid. If the bidding has ended, reloads the list instead. */
export async function openBidForm(quotation: Quotation) {
  const here = Router.here();
  const isNewest = presses.ask();
  if (!(await takesBids(quotation.item))) here.lead(() => quotation.biddingCallBack?.());
  else if (isNewest() && here.isOnTop()) Router.push('Bidding', quotation);
}
