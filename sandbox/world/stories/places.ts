/**
 * A fixed table of places in one province is turned into address records. addressAt looks up a row
 * by its key and derives the province, city and area fields from it. knownAddresses and streetAt
 * both build on that result, so a change to a row reaches every form of the address.
 */
const PROVINCE = { provinceID: '370000', province: '山东省' };

/** The places of the sample data: district code, city, district, street, short name, longitude and latitude. */
const places = {
  前湾港: ['370211', '青岛市', '黄岛区', '前湾港路 1 号三期码头', '前湾港三期', 120.2156, 36.0042],
  黄岛仓: ['370211', '青岛市', '黄岛区', '前湾港路 218 号', '海源仓库', 120.1981, 35.9893],
  日照钢铁: ['371103', '日照市', '岚山区', '沿海公路 600 号', '日照钢铁', 119.3512, 35.1627],
  临沂兰山: ['371302', '临沂市', '兰山区', '工业大道 88 号钢材市场', '兰山钢材市场', 118.3127, 35.0846],
  济南天桥: ['370105', '济南市', '天桥区', '济洛路 176 号', '天桥钢材市场', 116.9879, 36.6991],
  济南蓝翔路: ['370105', '济南市', '天桥区', '蓝翔路 15 号', '蓝翔路园区', 116.9712, 36.7213],
  潍坊寒亭: ['370703', '潍坊市', '寒亭区', '民主街 3799 号', '寒亭粮库', 119.2107, 36.7764],
  烟台福山: ['370611', '烟台市', '福山区', '永达街 66 号', '福山冷库', 121.2649, 37.5003],
  烟台饲料厂: ['370611', '烟台市', '福山区', '聚贤路 29 号', '福山饲料厂', 121.2384, 37.5127],
  淄博张店: ['370303', '淄博市', '张店区', '昌国西路 52 号', '张店物流园', 118.0163, 36.7981],
  潍坊坊子: ['370704', '潍坊市', '坊子区', '凤凰街 120 号', '坊子粮油库', 119.1663, 36.6541],
  济南水果市场: ['370112', '济南市', '历城区', '工业北路 291 号', '堤口果品市场', 117.1285, 36.7218],
} as const satisfies Record<string, [string, string, string, string, string, number, number]>;

export type Place = keyof typeof places;

/** The address in the form of the address book. */
export function addressAt(place: Place) {
  // The order of the names must match the columns of the table. The city code is the first four
  // digits of the district code plus two zeros: 370211 gives 370200.
  const [districtID, city, district, address, addressAbbreviation, longitude, latitude] = places[place];
  return {
    provinceID: PROVINCE.provinceID,
    cityID: `${districtID.slice(0, 4)}00`,
    districtID,
    areaName: [PROVINCE.province, city, district].join('-'),
    address,
    addressAbbreviation,
    longitude,
    latitude,
  };
}

export const knownAddresses = (Object.keys(places) as Place[]).map(addressAt);

/** The address as one text. */
export function streetAt(place: Place) {
  // Dashes are removed from the area name only, so one inside the street part would stay.
  const { areaName, address } = addressAt(place);
  return areaName.replaceAll('-', '') + address;
}
