import type {
  CarDictionaries,
  DictionaryEntry,
  EnumDictionary,
} from '../../src/api/auth/DataDictionaryServiceProxy';
import type { Call, Service } from '../Service';

const enums: Record<string, Record<string, string>> = {
  GoodsUnitTypeEnum: { ton: '吨', cube: '车', square: '方', other: '其他' },
  PreMoneySplitPointEnum: {
    goingLoad: '接单',
    onRoad: '装货',
    acceptance: '签收',
    shipperConfirm: '货主确认回单',
  },
};

const dictionaries: Record<string, string[]> = {
  carNoType: ['大型汽车', '小型汽车', '挂车', '大型新能源汽车', '小型新能源汽车'],
  carNoColor: ['黄色', '蓝色', '黄绿双拼色', '渐变绿色'],
  carType: [
    '重型半挂牵引车',
    '重型栏板半挂车',
    '重型平板货车',
    '重型自卸货车',
    '中型厢式货车',
    '轻型厢式货车',
    '集装箱车',
  ],
  carLength: ['4.2 米', '6.8 米', '9.6 米', '13 米', '13.75 米', '17.5 米'],
  drivingLicenseType: ['A1', 'A2', 'A3', 'B1', 'B2', 'C1'],
  carEnergySourceType: ['柴油', '汽油', '天然气', '新能源纯电动', '新能源混合动力'],
};

/** The kinds of plate that each colour is given to. */
const platesByColor: Record<string, string[]> = {
  黄色: ['大型汽车', '挂车'],
  蓝色: ['小型汽车'],
  黄绿双拼色: ['大型新能源汽车'],
  渐变绿色: ['小型新能源汽车'],
};

const entries = (dicType: string): DictionaryEntry[] =>
  (dictionaries[dicType] ?? []).map((name, at) => ({ id: `${dicType}-${at + 1}`, name, alias: name }));

export const DataDictionary: Service = {
  get: {
    GetDataDictionaries: ({ input: { dicType } }: Call<{ dicType: string }>) => entries(dicType),
    GetCarEnergy_Color_NoType: (): CarDictionaries => ({
      energyList: entries('carEnergySourceType'),
      colorList: entries('carNoColor').map(color => ({
        ...color,
        carNoTypeList: entries('carNoType').filter(plate => platesByColor[color.name].includes(plate.name)),
      })),
    }),
    GetEnums: (): EnumDictionary => ({
      enums: Object.entries(enums).map(([type, labels]) => ({
        type,
        items: Object.entries(labels).map(([value, label]) => ({ value, label })),
      })),
    }),
  },
};
