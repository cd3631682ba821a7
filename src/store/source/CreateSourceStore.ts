import { makeAutoObservable, runInAction } from 'mobx';
import { CommonRequest } from '../../model/settings/CommonRequest';
import { getEnumsByType } from '../../model/settings/getEnumsByType';
import { Toast } from '../../platform/Toast';
import { prepareTargets } from './publishTargets';

const readUnits = () => getEnumsByType('GoodsUnitTypeEnum');

/** The kinds of units in which goods can be offered, for all forms that publish them. */
class CreateSource {
  goodsUnitList: NonNullable<Awaited<ReturnType<typeof readUnits>>> = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async getUnitList() {
    prepareTargets();
    const units = (await readUnits()) ?? (await CommonRequest.getEnums().then(readUnits));
    if (!units) return Toast.fail('获取货物单位失败！');
    runInAction(() => {
      this.goodsUnitList = units.filter(({ value }) => value !== 'none' && value !== 'other');
    });
  }
}

export const CreateSourceStore = new CreateSource();
