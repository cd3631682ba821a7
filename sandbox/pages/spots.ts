import type { AreaNode } from '../../src/api/auth/AreaServiceProxy';
import { areaTree } from '../services/settings/Area';
import { knownAddresses } from '../world/stories/places';

/** About the middle of each province, by its code. */
const middles: Record<string, [longitude: number, latitude: number]> = {
  11: [116.4, 39.9],
  12: [117.2, 39.1],
  13: [114.5, 38.0],
  14: [112.5, 37.8],
  15: [111.7, 40.8],
  21: [123.4, 41.8],
  22: [125.3, 43.8],
  23: [126.6, 45.7],
  31: [121.5, 31.2],
  32: [118.8, 32.1],
  33: [120.2, 30.3],
  34: [117.2, 31.8],
  35: [119.3, 26.1],
  36: [115.9, 28.7],
  37: [118.0, 36.4],
  41: [113.6, 34.7],
  42: [114.3, 30.6],
  43: [113.0, 28.2],
  44: [113.3, 23.1],
  45: [108.3, 22.8],
  46: [110.3, 20.0],
  50: [106.5, 29.5],
  51: [104.1, 30.7],
  52: [106.7, 26.6],
  53: [102.7, 25.0],
  54: [91.1, 29.7],
  61: [108.9, 34.3],
  62: [103.8, 36.1],
  63: [101.8, 36.6],
  64: [106.2, 38.5],
  65: [87.6, 43.8],
  71: [121.5, 25.0],
  81: [114.2, 22.3],
  82: [113.5, 22.2],
};

/** Spreads what lies around a middle so that no two lie on each other. */
const around = ([longitude, latitude]: [number, number], at: number, apart: number): [number, number] => {
  const reach = apart * Math.sqrt(at);
  return [longitude + reach * Math.cos(at * 2.4), latitude + reach * 0.8 * Math.sin(at * 2.4)];
};

export interface Spot {
  provinceName: string;
  cityName: string;
  districtName: string;
  lng: number;
  lat: number;
  /** Of a place that people know by its name. */
  address?: string;
}

/** The text may name more than the area, or be the beginning of its name. */
const isNamed = (text: string) => (area: AreaNode) =>
  text.includes(area.name) || (text.length > 1 && area.name.startsWith(text));
const holds = (text: string) => (area: AreaNode) => !!area.childrens?.some(isNamed(text));

/** The districts of the city that a text is about, the one that it names first. */
export function spotsOf(text: string): Spot[] {
  const province =
    areaTree.find(isNamed(text)) ??
    areaTree.find(holds(text)) ??
    areaTree.find(({ childrens }) => childrens?.some(holds(text))) ??
    areaTree.find(({ id }) => id === '370000')!;
  const cities = province.childrens ?? [];
  const city = cities.find(isNamed(text)) ?? cities.find(holds(text)) ?? cities[0];
  const known = knownAddresses.filter(({ cityID }) => cityID === city.id);
  const middle: [number, number] = known[0]
    ? [known[0].longitude, known[0].latitude]
    : around(middles[province.id.slice(0, 2)], cities.indexOf(city), 0.45);
  const names = { provinceName: province.name, cityName: city.name };
  const districts = (city.childrens ?? []).map((district, at) => {
    const address = known.find(({ districtID }) => districtID === district.id);
    const [lng, lat] = address ? [address.longitude, address.latitude] : around(middle, at + 1, 0.06);
    return { ...names, districtName: district.name, lng, lat, address: address?.address };
  });
  const named = districts.findIndex(({ districtName: name }) => isNamed(text)({ name } as AreaNode));
  return [...districts.splice(Math.max(named, 0), 1), ...districts];
}
