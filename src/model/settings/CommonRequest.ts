import { AuthApi } from '../../api/AuthApi';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import { GlobalDataUtils } from './GlobalDataUtils';

/** Loads what the whole app shares. A failed load leaves what is known as it was. */
export const CommonRequest = {
  async download_city() {
    const area = await AuthApi.getAreaService()
      .getTreeArea()
      .catch(() => undefined);
    if (area) GlobalDataUtils.setArea(area);
  },

  async getEnums() {
    const answer = await AuthApi.getDataDictionaryService()
      .getEnums()
      .catch(() => undefined);
    if (!answer) return;
    GlobalDataUtils.setEnums(answer);
    StorageUtil.saveObjectData(StorageKeys.all_enums, answer.enums ?? []);
  },
};
