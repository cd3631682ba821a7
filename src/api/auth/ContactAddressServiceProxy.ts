/*
 * Lists the addresses of a contact unit, adds one and changes its short name. Reading goes through
 * a paged query, while both changes send JSON.
 */
import { type Items, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

export interface ContactAddress {
  id: string;
  address: string;
  addressAbbreviation: string;
  areaName: string;
  provinceID: string;
  cityID: string;
  districtID: string;
  /**
   * Both types are accepted, and JSON keeps the difference: a number is sent bare, a text in
   * quotes.
   */
  longitude: number | string;
  latitude: number | string;
  orgCode: string;
  isDefault: boolean;
}

/** Two fields hold the short name of the address. */
export interface AddContactAddressInput {
  contactUnitID: string;
  provinceID: string;
  cityID: string;
  districtID: string;
  areaName: string;
  address: string;
  shortArea: string;
  addressAbbreviation: string;
  longitude: number | string;
  latitude: number | string;
}

export class ContactAddressServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactAddress';

  add = this.post<AddContactAddressInput, string>('Add');
  /**
   * Leaving out `contactUnitId` drops that condition from the query, whereas null throws before
   * anything is sent.
   */
  getCombox = this.get<[contactUnitId?: string, filterKey?: string | null, ...Page], Items<ContactAddress>>(
    'GetCombox',
    nonNull('Condition.ContactUnitId'),
    optional('Condition.FilterKey'),
    ...page,
  );
  saveAddressAbbreviation = this.post<{ id: string; addressAbbreviation: string }, boolean>(
    'SaveAddressAbbreviation',
  );
}
