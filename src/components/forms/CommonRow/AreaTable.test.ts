import { AreaTable, type Division } from './AreaTable';

const find = (list: Division[] | undefined, name: string) => list?.find(division => division.name === name);

test.each([
  ['北京', '北京市', '东城区', [110000, 110100, 110101]],
  ['重庆', '重庆市', '城口县', [500000, 500100, 500229]],
  ['河北省', '石家庄市', '井陉县', [130000, 130100, 130121]],
  ['湖北省', '仙桃市', '沙嘴街道', [420000, 429004, 429004001]],
])('%s %s %s', (provinceName, cityName, districtName, codes) => {
  const province = find(AreaTable, provinceName);
  const city = find(province?.childrens, cityName);
  expect([province?.code, city?.code, find(city?.childrens, districtName)?.code]).toEqual(codes);
});

test('all areas are sorted by code, and every city has counties', () => {
  const check = (list: Division[], levels: number) => {
    expect(list.map(({ code }) => code)).toEqual(list.map(({ code }) => code).sort((a, b) => a - b));
    expect(list).not.toHaveLength(0);
    if (levels > 1) for (const { childrens = [] } of list) check(childrens, levels - 1);
  };
  check(AreaTable, 3);
});
