import type { OrgTypeEnum } from '../../enums/SharedEnums';
import { nonNull, required, ServiceProxyBase } from '../ServiceProxyBase';

export class HelpCenterServerServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/HelpCenterServer';

  getHelpCenterUrl = this.get<[], { url: string }>('GetHelpCenterUrl');
  getHelpCenter = this.get<[typeId?: string, accountType?: OrgTypeEnum]>(
    'GetHelpCenter',
    nonNull('TypeId'),
    nonNull('AccountType'),
  );
  getHelpCenterListByOrgType = this.get<[orgType: OrgTypeEnum]>(
    'GetHelpCenterListByOrgType',
    required('orgType'),
  );
}
