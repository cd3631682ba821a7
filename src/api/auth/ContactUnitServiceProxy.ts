import { optional, type Page, page, required, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class ContactUnitServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactUnit';

  getCombox = this.get<[type: string, filterKey?: string | null, ...Page], Untyped>(
    'GetCombox',
    required('Condition.Type'),
    optional('Condition.FilterKey'),
    ...page,
  );
  batchSave = this.post<Untyped, Untyped>('BatchSave');
  saveIdCarNo = this.post<Untyped, Untyped>('SaveIdCarNo');
}
