import type { AreaNode } from '../api/auth/AreaServiceProxy';
import { CounterCheckAddress, filterAddress } from './addressAreas';
import { GlobalDataUtils } from './settings/GlobalDataUtils';

const area = (name: string, ...childrens: AreaNode[]): AreaNode => ({
  id: name,
  name,
  pyCode: '',
  childrens,
});

beforeAll(() =>
  GlobalDataUtils.setArea([
    area('北京', area('市辖区', area('朝阳区')), area('县', area('延庆县'))),
    area('重庆市', area('重庆市', area('渝中区')), area('县', area('城口县'))),
    area('湖北省', area('武汉市', area('江夏区')), area('省直辖县级行政区划', area('仙桃市'))),
    area(
      '辽宁省',
      area('朝阳市', area('双塔区')),
      area('沈阳市', area('和平区')),
      area('大连市', area('和平区')),
    ),
  ]),
);

test.each([
  ['北京', '市辖区', '朝阳区', '北京,北京,朝阳区'],
  ['湖北省', '武汉市', '江夏区', '湖北省,武汉市,江夏区'],
  ['', '', '', ',,'],
])('the map hears of %s %s %s', (province, city, district, text) => {
  expect(filterAddress(province, city, district)).toBe(text);
});

test.each([
  ['湖北省', '武汉市', '江夏区', '湖北省 武汉市 江夏区'],
  // A city without a name of its own.
  ['北京市', '北京市', '朝阳区', '北京 市辖区 朝阳区'],
  ['北京市', '北京市', '延庆县', '北京 县 延庆县'],
  ['重庆市', '重庆市', '城口县', '重庆市 县 城口县'],
  ['湖北省', '仙桃市', '', '湖北省 省直辖县级行政区划 仙桃市'],
  // The later of two districts, where no city is named.
  ['辽宁省', '', '和平区', '辽宁省 大连市 和平区'],
  ['', '武汉市', '江夏区', '湖北省 武汉市 江夏区'],
  // Nothing is better than a neighbour.
  ['湖北省', '武汉', '江夏区', undefined],
  ['湖北省', '武汉市', '和平区', undefined],
])('a pick in %s %s %s is found as %s', (provinceName, cityName, districtName, found) => {
  const place = CounterCheckAddress({ provinceName, cityName, districtName });
  expect(place && [place.province, place.city, place.district].map(({ name }) => name).join(' ')).toBe(found);
});
