import { ServiceProxyBase } from '../ServiceProxyBase';

/** A province with its cities, a city with its districts. */
export interface AreaNode {
  id: string;
  name: string;
  pyCode: string;
  childrens?: AreaNode[];
}

export class AreaServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Area';

  getTreeArea = this.get<[], AreaNode[]>('GetTreeArea');
}
