import type { DicTypeEnum } from '../../enums/AuthEnums';
import { nonNull, ServiceProxyBase } from '../ServiceProxyBase';

/** If there is an `alias`, it is shown in place of the name. */
export interface DictionaryEntry {
  id: string;
  name: string;
  alias?: string;
}

export interface CarDictionaries {
  energyList: DictionaryEntry[];
  /** The colours of number plates, each with its kinds of plate. */
  colorList: (DictionaryEntry & { carNoTypeList: (DictionaryEntry & { isDefault?: boolean })[] })[];
}

export interface EnumDictionary {
  enums: EnumDictionaryEntry[];
}

interface EnumDictionaryEntry {
  type: string;
  items: EnumItem[];
}

export interface EnumItem {
  value: string;
  label: string;
}

export class DataDictionaryServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/DataDictionary';

  getCarEnergy_Color_NoType = this.get<[], CarDictionaries>('GetCarEnergy_Color_NoType');
  getDataDictionaries = this.get<[dicType?: DicTypeEnum], DictionaryEntry[]>(
    'GetDataDictionaries',
    nonNull('dicType'),
  );
  updateDictStatus = this.post<unknown>('UpdateDictStatus');
  getEnums = this.get<[version?: string], EnumDictionary>('GetEnums', nonNull('version'));
}
