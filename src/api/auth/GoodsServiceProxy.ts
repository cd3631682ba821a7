import { optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class GoodsServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Goods';

  add = this.post<Untyped, Untyped>('Add');
  getCombox = this.get<[filterKey?: string | null, ...Page], Untyped>(
    'GetCombox',
    optional('Condition.FilterKey'),
    ...page,
  );
}
