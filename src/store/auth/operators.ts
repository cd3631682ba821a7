import { PickerDataStore } from '../../model/settings/PickerDataStore';

/** The operators that an enterprise can belong to: the platform, then its branches. */
export function operators() {
  const root = PickerDataStore.organizeList.nodes?.[0];
  return root?.childrens ? [root, ...root.childrens] : [];
}
