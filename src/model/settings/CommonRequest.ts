import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import { GlobalDataUtils } from './GlobalDataUtils';

const areas = new LatestAnswer();
const enums = new LatestAnswer();

/** Loads the areas of China and the enums of the server. */
export const CommonRequest = {
  /** True when the server has answered. Until then, the stored areas are used. */
  get hasCities() {
    return areas.isAnswered;
  },
  get hasEnums() {
    return enums.isAnswered;
  },

  download_city: () =>
    areas.take(AuthApi.getAreaService().getTreeArea(), area => area && GlobalDataUtils.setArea(area)),

  getEnums: () =>
    enums.take(AuthApi.getDataDictionaryService().getEnums(), answer => {
      if (!answer) return;
      GlobalDataUtils.setEnums(answer);
      StorageUtil.saveObjectData(StorageKeys.all_enums, answer.enums ?? []);
    }),
};
