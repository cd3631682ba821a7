import { optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class OurContactServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/OurContactService';

  addOurContact = this.post<Untyped, Untyped>('AddOurContact');
  getList = this.get<
    [enterpriseId?: string | null, contacts?: string | null, mobileNo?: string | null, ...Page],
    Untyped
  >(
    'GetList',
    optional('Condition.EnterpriseId'),
    optional('Condition.Contacts'),
    optional('Condition.MobileNo'),
    ...page,
  );
}
