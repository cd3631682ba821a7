import { optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class ProjectsServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Projects';

  getProjectBox = this.get<[enterpriseId?: string | null], Untyped>(
    'GetProjectBox',
    optional('enterpriseId'),
  );
}
