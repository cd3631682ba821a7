import type { Service } from '../Service';

const enums: Record<string, Record<string, string>> = {
  GoodsUnitTypeEnum: { ton: '吨', cube: '车', square: '方', other: '其他' },
  PreMoneySplitPointEnum: {
    goingLoad: '接单',
    onRoad: '装货',
    acceptance: '签收',
    shipperConfirm: '货主确认回单',
  },
};

export const DataDictionary: Service = {
  get: {
    GetEnums: () => ({
      enums: Object.entries(enums).map(([type, labels]) => ({
        type,
        items: Object.entries(labels).map(([value, label]) => ({ value, label })),
      })),
    }),
  },
};
