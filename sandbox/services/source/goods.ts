/*
 * Answers requests about goods, their categories and units, and projects from the world's tables.
 * Most handlers look rows up by a parent id and shape them into the answer, leaving that id out.
 * Units are stored per category and joined to goods and categories only when an answer is made, so
 * both show the same units. Adding goods is the one step here that writes, through addGoods.
 */
import type { GoodsCategory } from '../../../src/api/auth/CategoryServiceProxy';
import type { AddGoodsInput, Goods as GoodsAnswer } from '../../../src/api/auth/GoodsServiceProxy';
import type { GoodsUnit } from '../../../src/api/auth/GoodUnitInTypeServiceProxy';
import type { Project } from '../../../src/api/auth/ProjectsServiceProxy';
import type { Call, Service } from '../../Service';
import { matches } from '../../world/matches';
import { addGoods } from '../../world/people';
import type { World } from '../../world/World';
import { itemsOf, type Query } from '../answers/listQuery';
import { shipperFor } from './carriers';

/**
 * A category without units gives an empty list, because the table returns one for a parent it does
 * not know.
 */
const typesOf = (world: World, categoryId: string) =>
  world.goodsUnits.of('categoryId', categoryId).map(({ unitName, proportion }) => ({ unitName, proportion }));

export const Goods: Service = {
  get: {
    GetCombox(call: Call<Query>) {
      const { world, caller, input } = call;
      const key = input['Condition.FilterKey'];
      const known = world.goods
        .of('enterpriseId', caller.enterpriseId)
        .filter(({ name }) => matches(key, name));
      // The name filter runs before paging, so pages are cut from matching goods only.
      return itemsOf(
        call,
        known,
        (_call, { enterpriseId, ...goods }): GoodsAnswer => ({
          ...goods,
          goodsTypeList: typesOf(world, goods.goodsCategoryId),
        }),
      );
    },
  },
  post: {
    Add: ({ world, caller, input }: Call<AddGoodsInput>) => addGoods(world, caller.enterpriseId, input).id,
  },
};

export const Category: Service = {
  get: {
    GetTreeLastList: ({ world }: Call): GoodsCategory[] =>
      world.categories.all().map(category => ({
        ...category,
        unitCompany_Text: world.settings.enums.GoodsUnitTypeEnum[category.unitCompany],
        goodsTypeList: typesOf(world, category.id),
      })),
  },
};

export const GoodUnitInType: Service = {
  get: {
    GetGoodUnitInTypeByTypeId: ({ world, input }: Call<{ categoryId: string }>): GoodsUnit[] =>
      world.goodsUnits.of('categoryId', input.categoryId).map(({ categoryId, ...unit }) => unit),
  },
};

export const Projects: Service = {
  get: {
    // The id comes from shipperFor because enterpriseId is optional in the input.
    GetProjectBox: (call: Call<{ enterpriseId?: string }>): Project[] =>
      call.world.projects
        .of('enterpriseId', shipperFor(call, call.input.enterpriseId).id)
        .map(({ id, name }) => ({ id, name })),
  },
};
