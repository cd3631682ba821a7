import { spotsOf } from './spots';

test.each([
  ['沂水县', '山东省 临沂市 沂水县'],
  ['重庆市,重庆市,城口县', '重庆市 县 城口县'],
  // Nanjing has a 鼓楼区 too.
  ['江苏省,徐州市,鼓楼区', '江苏省 徐州市 鼓楼区'],
  ['上海', '上海市 上海市 黄浦区'],
  [' 历城 ', '山东省 济南市 历城区'],
  ['火星', ''],
])('for "%s", the map shows %s', (text, found) => {
  const [spot] = spotsOf(text);
  expect(spot ? [spot.provinceName, spot.cityName, spot.districtName].join(' ') : '').toBe(found);
});
