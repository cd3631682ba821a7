import { type Items, ServiceProxyBase } from '../ServiceProxyBase';

export interface LinkMan {
  id: string;
  name: string;
  mobileNo: string;
}

export class StaffServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Staff';

  getIsLinkMan = this.get<[], Items<LinkMan>>('GetIsLinkMan');
}
