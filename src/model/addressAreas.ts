import type { AreaNode } from '../api/auth/AreaServiceProxy';
import { GlobalDataUtils } from './settings/GlobalDataUtils';

/** The names of an area as the map page reports them; any of them may be empty. */
export interface PickedNames {
  provinceName?: string;
  cityName?: string;
  districtName?: string;
}

export type Area = Record<'province' | 'city' | 'district', Pick<AreaNode, 'id' | 'name'>>;

/** An area as the map page takes it. Cities that only gather districts say nothing. */
export const filterAddress = (province = '', city = '', district = '') =>
  [province, city === '市辖区' || city === '县' ? province : city, district].join(',');

/** Looks the names up in the area tree. */
export function CounterCheckAddress({ provinceName, cityName, districtName }: PickedNames): Area | undefined {
  let found: Area | undefined;
  for (const province of GlobalDataUtils.getArea()) {
    if (!province.childrens || (provinceName && !provinceName.includes(province.name))) continue;
    const cities = cityName
      ? province.childrens.filter(({ name }) => name === cityName).slice(0, 1)
      : province.childrens;
    for (const city of cities) {
      const district = city.childrens?.find(({ name }) => name === districtName);
      if (district) found = { province, city, district };
    }
    if (provinceName) break;
  }
  return found;
}
