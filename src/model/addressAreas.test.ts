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
])('the map page gets %s %s %s as %s', (province, city, district, text) => {
  expect(filterAddress(province, city, district)).toBe(text);
});

test.each([
  ['湖北省', '武汉市', '江夏区', '湖北省 武汉市 江夏区'],
  // Beijing has no city level, so the area tree has a "city" 市辖区.
  ['北京市', '北京市', '朝阳区', '北京 市辖区 朝阳区'],
  ['北京市', '北京市', '延庆县', '北京 县 延庆县'],
  ['重庆市', '重庆市', '城口县', '重庆市 县 城口县'],
  ['湖北省', '仙桃市', '', '湖北省 省直辖县级行政区划 仙桃市'],
  // Two cities have a district of this name. The last one is taken.
  ['辽宁省', '', '和平区', '辽宁省 大连市 和平区'],
  ['', '武汉市', '江夏区', '湖北省 武汉市 江夏区'],
  // An unknown place must not be replaced by a similar one.
  ['湖北省', '武汉', '江夏区', undefined],
  ['湖北省', '武汉市', '和平区', undefined],
])(
  'the place %s %s %s from the map is %s in the area tree',
  (provinceName, cityName, districtName, found) => {
    const place = CounterCheckAddress({ provinceName, cityName, districtName });
    expect(place && [place.province, place.city, place.district].map(({ name }) => name).join(' ')).toBe(
      found,
    );
  },
);
