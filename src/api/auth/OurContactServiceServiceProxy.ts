import { type Items, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

/** A person at a carrier, stored by the enterprise. */
export interface OurContact {
  contacts: string;
  mobileNo: string;
  /** The phone number in the form that is shown. */
  mobileNoA: string;
}

export interface AddOurContactInput {
  enterpriseId: string;
  enterpriseName: string;
  contacts: string;
  mobileNo: string;
  contactAddress: string;
}

export class OurContactServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/OurContactService';

  addOurContact = this.post<AddOurContactInput, boolean>('AddOurContact');

  getList = this.get<
    [enterpriseId?: string | null, contacts?: string | null, mobileNo?: string | null, ...Page],
    Items<OurContact>
  >(
    'GetList',
    optional('Condition.EnterpriseId'),
    optional('Condition.Contacts'),
    optional('Condition.MobileNo'),
    ...page,
  );
}
