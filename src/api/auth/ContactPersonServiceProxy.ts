import { nonNull, optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class ContactPersonServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactPerson';

  addContactPerson = this.post<Untyped, Untyped>('AddContactPerson');
  getCombox = this.get<[contactUnitId?: string, filterKey?: string | null, ...Page], Untyped>(
    'GetCombox',
    nonNull('Condition.ContactUnitId'),
    optional('Condition.FilterKey'),
    ...page,
  );
}
