import { nonNull, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class GoodUnitInTypeServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/GoodUnitInType';

  getGoodUnitInTypeByTypeId = this.get<[categoryId?: string], Untyped>(
    'GetGoodUnitInTypeByTypeId',
    nonNull('categoryId'),
  );
}
