import { type Items, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

/** Whom the enterprise knows at a carrier. */
export interface OurContact {
  contacts: string;
  mobileNo: string;
  /** The number as it is shown. */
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
