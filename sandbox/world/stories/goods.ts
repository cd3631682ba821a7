/*
 * Adds the goods categories with their units, the goods of the shippers and the shippers'
 * projects. Categories are stored first, because goods find theirs by name and copy its id, loss
 * rate and type code. loadForm later starts from these records.
 */
import type { GoodsUnitTypeEnum } from '../../../src/enums/SharedEnums';
import type { World } from '../World';

/**
 * The proportion is relative to 吨, which has 1: a 袋 counts 0.05. 车 has none.
 */
type Unit = [name: string, unit: GoodsUnitTypeEnum, proportion?: number];

const tonne: Unit = ['吨', 'ton', 1];
const car: Unit = ['车', 'cube'];

const categories: [name: string, typeCode: string, lossRate: number, lossUnit: '‰' | 'kg', units: Unit[]][] =
  [
    ['钢材', '0501', 3, '‰', [tonne, ['件', 'other', 2.5], car]],
    ['粮食', '1701', 2, '‰', [tonne, car]],
    ['饲料', '1702', 2, '‰', [['袋', 'other', 0.05], tonne]],
    ['板材', '0902', 0, '‰', [['方', 'square', 0.65], tonne]],
    ['水果', '1705', 50, 'kg', [car, tonne]],
    ['集装箱货物', '2001', 0, '‰', [car, tonne]],
  ];

const goods: [enterprise: number, category: string, names: string[]][] = [
  [1, '钢材', ['螺纹钢', '热轧卷板', '线材']],
  [3, '粮食', ['玉米']],
  [3, '板材', ['胶合板材']],
  [3, '集装箱货物', ['集装箱']],
  [3, '饲料', ['猪饲料']],
  [4, '水果', ['红富士苹果']],
  [8, '粮食', ['豆粕']],
  [8, '钢材', ['螺纹钢']],
  [9, '粮食', ['豆粕']],
];

const projects: [enterprise: number, names: string[]][] = [
  [1, ['临沂基建用钢项目', '济南地铁用钢项目']],
  [3, ['秋粮外运项目', '港口集疏运项目']],
  [8, ['齐鲁粮油统运项目']],
  [9, ['豆粕配送项目']],
];

export function addGoodsAndProjects(world: World) {
  for (const [name, typeCode, lossRate, lossUnit_Text, units] of categories) {
    // The first unit also stands for the whole category: 饲料 takes other and 0.05 from 袋, while 水果
    // starts with 车, so its density is undefined. loadForm falls back to the first unit too.
    const [[, unitCompany, density]] = units;
    const { id: categoryId } = world.categories.add({
      name,
      typeCode,
      lossRate,
      lossUnit_Text,
      unitCompany,
      density,
    });
    for (const [unitName, unitCompany, proportion] of units)
      world.goodsUnits.add({ categoryId, unitName, unitCompany, proportion });
  }
  for (const [enterprise, category, names] of goods) {
    // A name without a category finds nothing, and the destructuring then throws.
    const { id, name, lossRate, lossUnit_Text, typeCode } = world.categories
      .all()
      .find(each => each.name === category)!;
    for (const each of names)
      world.goods.add({
        enterpriseId: `enterprise-${enterprise}`,
        name: each,
        goodsCategoryId: id,
        goodsCategoryName: name,
        lossRate,
        lossUnit_Text,
        typeCode,
      });
  }
  for (const [enterprise, names] of projects)
    for (const name of names) world.projects.add({ enterpriseId: `enterprise-${enterprise}`, name });
}
