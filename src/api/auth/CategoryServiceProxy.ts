import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { ServiceProxyBase } from '../ServiceProxyBase';

/** A unit in which goods are counted. `proportion` is its weight in tonnes. */
export interface GoodsType {
  unitName: string;
  proportion?: number;
}

export interface GoodsCategory {
  id: string;
  name: string;
  typeCode: string;
  lossRate: number;
  /** "‰" or "kg". */
  lossUnit_Text: string;
  unitCompany: GoodsUnitTypeEnum;
  unitCompany_Text: string;
  density?: number;
  goodsTypeList: GoodsType[];
}

export class CategoryServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Category';

  getTreeLastList = this.get<[], GoodsCategory[]>('GetTreeLastList');
}
