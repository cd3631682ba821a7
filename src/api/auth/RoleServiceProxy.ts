import { ServiceProxyBase } from '../ServiceProxyBase';

export interface CurrentRoleLimit {
  /** The keys of the actions that the role allows. */
  limitPoints?: string[];
}

export class RoleServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Role';

  getCurrentRoleLimit = this.get<[], CurrentRoleLimit>('GetCurrentRoleLimit');
}
