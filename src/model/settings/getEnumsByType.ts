import type { EnumDictionary } from '../../api/auth/DataDictionaryServiceProxy';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';

/** The items of a server enum, for a picker. Null if the enums are not loaded yet. */
export async function getEnumsByType(type: string) {
  const entries = await StorageUtil.getObjectData<EnumDictionary['enums']>(StorageKeys.all_enums);
  const entry = entries?.find(entry => entry.type === type);
  return entry ? (entry.items ?? []).map(item => ({ ...item, name: item.label })) : null;
}
