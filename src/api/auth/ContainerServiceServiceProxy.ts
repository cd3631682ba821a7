import { optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class ContainerServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContainerService';

  getDropDownBoxList = this.get<[containerType?: string | null], Untyped>(
    'GetDropDownBoxList',
    optional('containerType'),
  );
}
