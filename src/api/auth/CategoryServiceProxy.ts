import { ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class CategoryServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Category';

  getTreeLastList = this.get<[], Untyped>('GetTreeLastList');
}
