import type { AreaNode } from '../../src/api/auth/AreaServiceProxy';
import { areaTree } from '../samples/Areas';
import { knownAddresses } from '../world/stories/places';
import outlines from './map/outlines.json';
import places from './map/places.json';

/** Longitude and latitude by area code. The code of a district has six digits, that of its city the first four. */
const points: Record<string, number[]> = places;

/** Taiwan, Hong Kong and Macao: the table has no cities for them. */
const elsewhere: Record<string, [longitude: number, latitude: number]> = {
  71: [121.5, 25.0],
  81: [114.2, 22.3],
  82: [113.5, 22.2],
};
const SOUTH_SEA: [number, number] = [112.3, 16.8];

const cityPoint = ({ id }: AreaNode) =>
  (points[id.slice(0, 4)] as [number, number] | undefined) ?? elsewhere[id.slice(0, 2)] ?? SOUTH_SEA;

/** A point near the city, for a district that is not in the table. */
const around = ([longitude, latitude]: [number, number], at: number, apart: number): [number, number] => {
  const reach = apart * Math.sqrt(at);
  return [longitude + reach * Math.cos(at * 2.4), latitude + reach * 0.8 * Math.sin(at * 2.4)];
};

interface Spot {
  provinceName: string;
  cityName: string;
  districtName: string;
  lng: number;
  lat: number;
  /** Only set for a well-known place. */
  address?: string;
}

/**
 * Whether the text contains the name of the area, or is the beginning of it. Chongqing has an area "县", which is no
 * name.
 */
const isNamed =
  (text: string) =>
  ({ name }: Pick<AreaNode, 'name'>) =>
    name !== '县' && (text.includes(name) || (text.length > 1 && name.startsWith(text)));
const holds = (text: string) => (area: AreaNode) => !!area.childrens?.some(isNamed(text));

/** The districts of the city in a text. If the text names a district, it comes first. */
export function spotsOf(asked: string): Spot[] {
  const text = asked.trim();
  const province =
    areaTree.find(isNamed(text)) ??
    areaTree.find(holds(text)) ??
    areaTree.find(({ childrens }) => childrens?.some(holds(text)));
  if (!province) return [];
  const cities = province.childrens ?? [];
  const named = cities.filter(isNamed(text));
  const city = named.find(holds(text)) ?? cities.find(holds(text)) ?? named[0] ?? cities[0];
  const known = knownAddresses.filter(({ cityID }) => cityID === city.id);
  const middle = cityPoint(city);
  const names = { provinceName: province.name, cityName: city.name };
  const districts = (city.childrens ?? []).map((district, at) => {
    const address = known.find(({ districtID }) => districtID === district.id);
    const [lng, lat] = address
      ? [address.longitude, address.latitude]
      : (points[district.id] ?? around(middle, at + 1, 0.03));
    return { ...names, districtName: district.name, lng, lat, address: address?.address };
  });
  const first = districts.findIndex(({ districtName: name }) => isNamed(text)({ name }));
  return [...districts.splice(Math.max(first, 0), 1), ...districts];
}

/** The outlines of the provinces, and the cities. */
export const country = {
  outlines: Object.values(outlines),
  cities: areaTree.flatMap(({ name: provinceName, childrens = [] }) =>
    childrens
      .filter(({ id }) => points[id.slice(0, 4)])
      .map((city, at) => {
        const [lng, lat] = cityPoint(city);
        return { provinceName, cityName: city.name, isCapital: !at, lng, lat };
      }),
  ),
};
