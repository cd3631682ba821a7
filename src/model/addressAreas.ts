import type { AreaNode } from '../api/auth/AreaServiceProxy';
import { GlobalDataUtils } from './settings/GlobalDataUtils';

/** The names of an area as the map page reports them; any of them may be empty. */
export interface PickedNames {
  provinceName?: string;
  cityName?: string;
  districtName?: string;
}

export type Area = Record<'province' | 'city' | 'district', Pick<AreaNode, 'id' | 'name'>>;

/** Cities that only gather what a province governs itself; no map knows them. */
const isGathering = (city: string) => city === '市辖区' || city === '县' || city.endsWith('直辖县级行政区划');

/** An area as the map page takes it. */
export const filterAddress = (province = '', city = '', district = '') =>
  [province, city === '市辖区' || city === '县' ? province : city, district].join(',');

/** Looks the names up in the area tree. */
export function CounterCheckAddress({ provinceName, cityName, districtName }: PickedNames): Area | undefined {
  let found: Area | undefined;
  for (const province of GlobalDataUtils.getArea()) {
    if (!province.childrens || (provinceName && !provinceName.includes(province.name))) continue;
    for (const city of province.childrens) {
      if (cityName && city.name !== cityName && !isGathering(city.name)) continue;
      // Of a county under the province itself maps say that it is its own city.
      const wanted = districtName || (isGathering(city.name) ? cityName : '');
      const district = city.childrens?.find(({ name }) => name === wanted);
      if (district) found = { province, city, district };
    }
    if (provinceName) break;
  }
  return found;
}
