import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

export interface GoodsUnit {
  id: string;
  unitName: string;
  unitCompany: GoodsUnitTypeEnum;
  proportion?: number;
}

export class GoodUnitInTypeServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/GoodUnitInType';

  getGoodUnitInTypeByTypeId = this.get<[categoryId?: string], GoodsUnit[]>(
    'GetGoodUnitInTypeByTypeId',
    nonNull('categoryId'),
  );
}
