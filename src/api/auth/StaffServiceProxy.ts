import { ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class StaffServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Staff';

  getIsLinkMan = this.get<[], Untyped>('GetIsLinkMan');
}
