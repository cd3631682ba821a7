import { nonNull, required, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class HelpCenterServerServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/HelpCenterServer';

  getHelpCenterUrl = this.get<[], Untyped>('GetHelpCenterUrl');
  getHelpCenter = this.get<[typeId?: string, accountType?: string]>(
    'GetHelpCenter',
    nonNull('TypeId'),
    nonNull('AccountType'),
  );
  getHelpCenterListByOrgType = this.get<[orgType: string]>('GetHelpCenterListByOrgType', required('orgType'));
}
