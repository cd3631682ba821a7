import { nonNull, type Page, page, required, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class SourceOrderBiddingServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/SourceOrderBidding';

  carrierBiddingPrice = this.post<Untyped, Untyped>('CarrierBiddingPrice');
  closeBidding = this.postQuery<[sourceOrderId?: string], Untyped>('CloseBidding', nonNull('sourceOrderId'));
  getCarrierBiddingList = this.get<[sourceOrderId?: string, ...Page], Untyped>(
    'GetCarrierBiddingList',
    nonNull('Condition.SourceOrderId'),
    ...page,
  );
  getViewBiddingOrderList = this.get<[timeStart: string, timeEnd: string, ...Page], Untyped>(
    'GetViewBiddingOrderList',
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...page,
  );
  getWaitBiddingOrderList = this.get<[timeStart: string, timeEnd: string, ...Page], Untyped>(
    'GetWaitBiddingOrderList',
    required('Condition.TimeStart'),
    required('Condition.TimeEnd'),
    ...page,
  );
  reOpenBidding = this.post<Untyped, Untyped>('ReOpenBidding');
  shipperWinningCarrier = this.post<Untyped, Untyped>('ShipperWinningCarrier');
  sourceOrderPublishBidding = this.post<Untyped, Untyped>('SourceOrderPublishBidding');
}
