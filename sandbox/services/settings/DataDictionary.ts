/*
 * Answers the lists of choices from the platform's settings: dictionaries, the car choices and the
 * enums.
 */
import type {
  CarDictionaries,
  DictionaryEntry,
  EnumDictionary,
} from '../../../src/api/auth/DataDictionaryServiceProxy';
import type { Platform } from '../../Platform';
import type { Call, Service } from '../../Service';

/** The kinds of number plate for each colour. The first one is the default. */
const platesByColor: Record<string, string[]> = {
  黄色: ['大型汽车', '挂车'],
  蓝色: ['小型汽车'],
  黄绿双拼色: ['大型新能源汽车'],
  渐变绿色: ['小型新能源汽车'],
};

/**
 * Ids come from the position, as in `carNoColor-1`, so reordering a dictionary in the settings
 * changes them. An unknown dictionary gives an empty list.
 */
const entries = ({ settings }: Platform, dicType: string): DictionaryEntry[] =>
  (settings.dictionaries[dicType] ?? []).map((name, at) => ({
    id: `${dicType}-${at + 1}`,
    name,
    alias: name,
  }));

export const DataDictionary: Service = {
  get: {
    GetDataDictionaries: ({ platform, input }: Call<{ dicType: string }>) => entries(platform, input.dicType),
    // Each colour gets the plates that `platesByColor` allows, in the dictionary's order. For 黄色,
    // 大型汽车 is the default and 挂车 is not. A colour without an entry gets no plates, so the `[0]` is
    // never reached for it.
    GetCarEnergy_Color_NoType: ({ platform }: Call): CarDictionaries => ({
      energyList: entries(platform, 'carEnergySourceType'),
      colorList: entries(platform, 'carNoColor').map(color => ({
        ...color,
        carNoTypeList: entries(platform, 'carNoType')
          .filter(plate => platesByColor[color.name]?.includes(plate.name))
          .map(plate => ({ ...plate, isDefault: plate.name === platesByColor[color.name][0] })),
      })),
    }),
    // `Object.entries` makes each key a text, so a numeric enum value 1 is answered as `'1'`.
    GetEnums: ({ platform }: Call): EnumDictionary => ({
      enums: Object.entries(platform.settings.enums).map(([type, labels]) => ({
        type,
        items: Object.entries(labels).map(([value, label]) => ({ value, label })),
      })),
    }),
  },
};
