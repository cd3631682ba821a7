/** The choices in forms, by dictionary. */
export const sampleDictionaries = (): Record<string, string[]> => ({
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
  drivingLicenseType: ['A1', 'A2', 'A3', 'B1', 'B2', 'C1'],
  carEnergySourceType: ['柴油', '汽油', '天然气', '新能源纯电动', '新能源混合动力'],
});

/** The enums whose values the user can choose, with their texts. */
export const sampleEnums = (): Record<string, Record<string, string>> => ({
  GoodsUnitTypeEnum: { ton: '吨', cube: '车', square: '方', other: '其他' },
  PreMoneySplitPointEnum: {
    none: '无',
    goingLoad: '接单',
    onRoad: '装货',
    acceptance: '签收',
    shipperConfirm: '货主确认回单',
  },
});
