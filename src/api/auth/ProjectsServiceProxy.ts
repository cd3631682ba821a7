import { optional, ServiceProxyBase } from '../ServiceProxyBase';

export interface Project {
  id: string;
  name: string;
}

export class ProjectsServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Projects';

  getProjectBox = this.get<[enterpriseId?: string | null], Project[]>(
    'GetProjectBox',
    optional('enterpriseId'),
  );
}
