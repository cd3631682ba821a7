import type { EnumDictionary } from '../../api/auth/DataDictionaryServiceProxy';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';

/** The items of one server enum, as a picker offers them; null as long as the dictionary is not known. */
export async function getEnumsByType(type: string) {
  const entries = await StorageUtil.getObjectData<EnumDictionary['enums']>(StorageKeys.all_enums);
  const entry = entries?.find(entry => entry.type === type);
  return entry ? (entry.items ?? []).map(item => ({ ...item, name: item.label })) : null;
}
