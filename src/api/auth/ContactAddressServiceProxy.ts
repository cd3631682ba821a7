import { nonNull, optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class ContactAddressServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactAddress';

  add = this.post<Untyped, Untyped>('Add');
  getCombox = this.get<[contactUnitId?: string, filterKey?: string | null, ...Page], Untyped>(
    'GetCombox',
    nonNull('Condition.ContactUnitId'),
    optional('Condition.FilterKey'),
    ...page,
  );
  saveAddressAbbreviation = this.post<Untyped, Untyped>('SaveAddressAbbreviation');
}
