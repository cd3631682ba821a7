/*
 * Handles the bidding on goods sources: publishing one for bids, bidding, listing the bids,
 * choosing the winner, and closing or reopening. Publishing and reopening send the same
 * `SourcePublishInput`, and the two order lists return the same `SourceOrderRecord` rows as the
 * goods source calls do.
 */
import type { AgreementStatus } from '../../enums/SharedEnums';
import { type Items, nonNull, type Page, page, required, ServiceProxyBase } from '../ServiceProxyBase';
import type { SourceOrderRecord, SourcePublishInput } from './SourceOrderServiceProxy';

export interface Bid {
  id: string;
  name: string;
  price: number;
  /**
   * The two unit texts are separate properties whose names differ only in their endings, so take
   * care which one is read.
   */
  priceUnit_txt: string;
  priceUnit_Text: string;
  contacts: string;
  contactTel: string;
  comment: string;
}

export interface BidInput {
  sourceOrderId: string;
  price: number;
  contactId: string;
  contact: string;
  contactPhone: string;
  comment: string;
  agreementStatus: AgreementStatus;
}

export class SourceOrderBiddingServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SourceOrderBidding';

  carrierBiddingPrice = this.post<BidInput, boolean>('CarrierBiddingPrice');
  /**
   * Built with `postQuery`: the id is a named parameter, as in the reads, and not a field of a
   * body object.
   */
  closeBidding = this.postQuery<[sourceOrderId?: string], boolean>('CloseBidding', nonNull('sourceOrderId'));
  getCarrierBiddingList = this.get<[sourceOrderId?: string, ...Page], Items<Bid>>(
    'GetCarrierBiddingList',
    nonNull('Condition.SourceOrderId'),
    ...page,
  );
  getViewBiddingOrderList = this.get<[timeStart: string, timeEnd: string, ...Page], Items<SourceOrderRecord>>(
    'GetViewBiddingOrderList',
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...page,
  );
  /**
   * Has the same arguments and rows as `getViewBiddingOrderList`. Only the endpoint tells them
   * apart.
   */
  getWaitBiddingOrderList = this.get<[timeStart: string, timeEnd: string, ...Page], Items<SourceOrderRecord>>(
    'GetWaitBiddingOrderList',
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...page,
  );
  reOpenBidding = this.post<SourcePublishInput, boolean>('ReOpenBidding');
  shipperWinningCarrier = this.post<{ id: string }, boolean>('ShipperWinningCarrier');
  sourceOrderPublishBidding = this.post<SourcePublishInput, boolean>('SourceOrderPublishBidding');
}
