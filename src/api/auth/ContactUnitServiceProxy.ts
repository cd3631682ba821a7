import type { ContactUnitTypeEnum } from '../../enums/AuthEnums';
import { type Items, optional, type Page, page, required, ServiceProxyBase } from '../ServiceProxyBase';

/** A company or person that sends or receives goods. */
export interface ContactUnit {
  id: string;
  name: string;
  idCardNo: string;
  areaName: string;
  addressId: string;
  addressAbbreviation: string;
  orgCode: string;
}

/** A new contact unit with its first person and address. A missing part of the area is `NO_ID`. */
export interface ContactUnitBatchSaveInput {
  name: string;
  idCardNo: string;
  type: ContactUnitTypeEnum;
  provinceID: string;
  cityID: string;
  districtID: string;
  areaName: string;
  isEnable: true;
  person: { name: string; mobileNo: string; isDefault: true }[];
  address: {
    provinceID: string;
    cityID: string;
    districtID: string;
    areaName: string;
    address: string;
    addressAbbreviation: string;
    isEnableFence: true;
    longitude: number | string;
    latitude: number | string;
    isDefault: true;
  }[];
}

export class ContactUnitServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContactUnit';

  getCombox = this.get<[type: ContactUnitTypeEnum, filterKey?: string | null, ...Page], Items<ContactUnit>>(
    'GetCombox',
    required('Condition.Type'),
    optional('Condition.FilterKey'),
    ...page,
  );
  batchSave = this.post<ContactUnitBatchSaveInput, string>('BatchSave');
  saveIdCarNo = this.post<{ id: string; idCarNo: string }, boolean>('SaveIdCarNo');
}
