import { ServiceProxyBase } from '../ServiceProxyBase';

export class BillReviewServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/BillReview';

  reviewCarrierOrder = this.post<unknown>('ReviewCarrierOrder');
  acceptCarrierOrder = this.post<{ billId: string }, boolean>('AcceptCarrierOrder');
  disallowCarrierOrder = this.post<{ refusedCause: string; billId: string }, boolean>('DisallowCarrierOrder');
  acceptConsignment = this.post<unknown>('AcceptConsignment');
  disallowConsignment = this.post<unknown>('DisallowConsignment');
}
