import type { LossUnitEnum } from '../../enums/SharedEnums';
import { type Items, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';
import type { GoodsType } from './CategoryServiceProxy';

export interface Goods {
  id: string;
  name: string;
  goodsCategoryId: string;
  goodsCategoryName: string;
  goodsTypeList: GoodsType[];
  lossRate: number;
  lossUnit_Text: string;
  typeCode: string;
}

export interface AddGoodsInput {
  goodsCategoryId: string;
  goodsCategoryName: string;
  goodsName: string;
  lossRate: number;
  lossUnit: LossUnitEnum;
  typeCode: string;
}

export class GoodsServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/Goods';

  add = this.post<AddGoodsInput, string>('Add');
  getCombox = this.get<[filterKey?: string | null, ...Page], Items<Goods>>(
    'GetCombox',
    optional('Condition.FilterKey'),
    ...page,
  );
}
