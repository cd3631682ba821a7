import { ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class BillReviewServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/BillReview';

  reviewCarrierOrder = this.post<Untyped, Untyped>('ReviewCarrierOrder');
  acceptCarrierOrder = this.post<Untyped, Untyped>('AcceptCarrierOrder');
  disallowCarrierOrder = this.post<Untyped, Untyped>('DisallowCarrierOrder');
  acceptConsignment = this.post<Untyped>('AcceptConsignment');
  disallowConsignment = this.post<Untyped>('DisallowConsignment');
}
