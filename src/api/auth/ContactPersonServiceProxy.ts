/*
 * Lists the contact persons of a contact unit, page by page, and adds new ones.
 */
import { type Items, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

export interface ContactPerson {
  id: string;
  name: string;
  mobileNo: string;
  orgCode: string;
  isDefault: boolean;
}

export class ContactPersonServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactPerson';

  addContactPerson = this.post<{ contactUnitID: string; name: string; mobileNo: string }, string>(
    'AddContactPerson',
  );
  /**
   * An empty `filterKey` is still sent, as "Condition.FilterKey="; null or undefined leaves it
   * out.
   */
  getCombox = this.get<[contactUnitId?: string, filterKey?: string | null, ...Page], Items<ContactPerson>>(
    'GetCombox',
    nonNull('Condition.ContactUnitId'),
    optional('Condition.FilterKey'),
    ...page,
  );
}
