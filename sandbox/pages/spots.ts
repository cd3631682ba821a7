import type { AreaNode } from '../../src/api/auth/AreaServiceProxy';
import { areaTree } from '../samples/Areas';
import { knownAddresses } from '../world/stories/places';
import outlines from './map/outlines.json';
import places from './map/places.json';

/** By the codes of areas: a district has six digits, its city the first four. */
const points: Record<string, number[]> = places;

/** The three whose cities the table leaves out. */
const elsewhere: Record<string, [longitude: number, latitude: number]> = {
  71: [121.5, 25.0],
  81: [114.2, 22.3],
  82: [113.5, 22.2],
};
const SOUTH_SEA: [number, number] = [112.3, 16.8];

const cityPoint = ({ id }: AreaNode) =>
  (points[id.slice(0, 4)] as [number, number] | undefined) ?? elsewhere[id.slice(0, 2)] ?? SOUTH_SEA;

/** Spreads new districts, which have no point of their own yet, around their city. */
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
  /** Of a place that people know by its name. */
  address?: string;
}

/** The text may name more than the area, or be the beginning of its name. "县" alone, as Chongqing has it, is no name. */
const isNamed =
  (text: string) =>
  ({ name }: Pick<AreaNode, 'name'>) =>
    name !== '县' && (text.includes(name) || (text.length > 1 && name.startsWith(text)));
const holds = (text: string) => (area: AreaNode) => !!area.childrens?.some(isNamed(text));

/** The districts of the city that a text is about, the one that it names first; none where it names nothing. */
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

/** The outlines of the provinces with their cities, the capital first. */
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
