import type { AreaNode } from '../api/auth/AreaServiceProxy';
import { GlobalDataUtils } from './settings/GlobalDataUtils';

/** The names of an area from the map page. Some may be empty. */
export interface PickedNames {
  provinceName?: string;
  cityName?: string;
  districtName?: string;
}

export type Area = Record<'province' | 'city' | 'district', Pick<AreaNode, 'id' | 'name'>>;

/** The area tree groups some counties under these names instead of a city. The map does not use them. */
const isGathering = (city: string) => city === '市辖区' || city === '县' || city.endsWith('直辖县级行政区划');

/** An area in the format of the map page. */
export const filterAddress = (province = '', city = '', district = '') =>
  [province, city === '市辖区' || city === '县' ? province : city, district].join(',');

/** Finds an area from the map page in the area tree. */
export function CounterCheckAddress({ provinceName, cityName, districtName }: PickedNames): Area | undefined {
  let found: Area | undefined;
  for (const province of GlobalDataUtils.getArea()) {
    if (!province.childrens || (provinceName && !provinceName.includes(province.name))) continue;
    for (const city of province.childrens) {
      if (cityName && city.name !== cityName && !isGathering(city.name)) continue;
      // For such a county, the map reports the county itself as the city.
      const wanted = districtName || (isGathering(city.name) ? cityName : '');
      const district = city.childrens?.find(({ name }) => name === wanted);
      if (district) found = { province, city, district };
    }
    if (provinceName) break;
  }
  return found;
}
