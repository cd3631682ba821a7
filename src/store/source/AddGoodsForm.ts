import { makeAutoObservable, observableRef } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { GoodsCategory } from '../../api/auth/CategoryServiceProxy';
import type { DealData, Once } from '../../model/actions/DealData';
import { FilledIn } from '../../model/FilledIn';
import { Toast } from '../../platform/Toast';
import type { PickedGoods } from './CreateSourceStore';
import { Loaded } from './Loaded';
import { formatLoss, type LossUnit, lossUnitOf, takeLoss } from './lossRate';

/** The form for new goods. */
export class AddGoodsForm {
  goodsName = '';
  category?: GoodsCategory = undefined;
  lossRate = '';
  lossUnit: LossUnit = '‰';
  private readonly filledIn = new FilledIn();

  readonly categories = new Loaded(
    async () => (await AuthApi.getCategoryServiceService().getTreeLastList()) ?? [],
  );

  constructor() {
    makeAutoObservable(this, { category: observableRef, categories: false }, { autoBind: true });
  }

  /** The units of the goods, with the weight of one unit. */
  get goodsUnit() {
    return (this.category?.goodsTypeList ?? [])
      .map(({ unitName, proportion }) => `${unitName}${proportion ? `(约${proportion}吨)` : ''};`)
      .join('');
  }

  chooseCategory(category?: GoodsCategory) {
    if (category?.id !== this.category?.id) takeLoss(this, category, this.filledIn);
    this.category = category;
  }

  setLossUnit(unit: string) {
    this.lossUnit = lossUnitOf(unit);
    this.lossRate = formatLoss(this.lossRate, this.lossUnit);
  }

  once(): Once {
    const { goodsName } = this;
    return {
      name: `添加${goodsName}`,
      async newest() {
        const { items } = await AuthApi.getGoodsServiceService().getCombox(goodsName, 0, 20);
        return items?.find(({ name }) => name === goodsName)?.name;
      },
    };
  }

  add(onAdded: () => void, onDone: (goods: PickedGoods) => void): DealData<string> | undefined {
    const { category, goodsName, lossRate, lossUnit } = this;
    if (!goodsName || !category) return void Toast.show('请完善填写信息');
    const { id: goodsCategoryId, name: goodsCategoryName, typeCode } = category;
    Toast.loading('加载中···');
    return {
      requestPromise: () =>
        AuthApi.getGoodsServiceService().add({
          goodsCategoryId,
          goodsCategoryName,
          goodsName,
          lossRate: Number(lossRate),
          lossUnit: lossUnit === 'kg' ? 'kg' : 'milli',
          typeCode,
        }),
      dealResponse() {
        Toast.success('添加成功！');
        onAdded();
      },
      leadOn(id) {
        const goods = { id, name: goodsName, goodsCategoryId, goodsCategoryName, typeCode };
        onDone({ ...goods, lossRate, lossUnit_Text: lossUnit });
      },
    };
  }
}
