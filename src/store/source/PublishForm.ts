import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { SourceOrderRecord, SourcePublishInput } from '../../api/bill/SourceOrderServiceProxy';
import { mustExist } from '../../api/mustExist';
import { notShown } from '../../api/Refusal';
import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { passes } from '../../model/checks/passes';
import { FilledIn } from '../../model/FilledIn';
import { balanceTotal, type PricedLoad } from '../../model/format/balanceTotal';
import { showUnitNameText, whole } from '../../model/format/UnitTexts';
import { type PublishUnit, publishUnits } from '../../model/settings/publishUnits';
import { Toast } from '../../platform/Toast';
import { Loaded } from './Loaded';
import { prepareTargets } from './publishTargets';
import { seenSource } from './seenSource';
import { inCars, tellSource } from './tellSource';

const LARGEST = 9999999;

/** The form that publishes a saved goods source, with quantity and price. */
export class PublishForm implements PricedLoad {
  quantity = '';
  price = '0';
  total = '0';
  /** Goods in tons or cubic metres can also be offered by the car. */
  unitType?: GoodsUnitTypeEnum = undefined;
  units: PublishUnit[] = [];
  source?: SourceOrderRecord = undefined;
  private readonly filledIn = new FilledIn();
  private readonly detail = new Loaded(async () => {
    const now = await mustExist(BillReview.getSourceOrderService().getDetail(this.id));
    const isTyped = !!this.quantity;
    const news = this.follow(now);
    if (isTyped && news) Toast.info(news);
    return now;
  });

  constructor(
    private readonly id: string,
    source?: SourceOrderRecord,
  ) {
    this.source = source;
    makeAutoObservable<this, 'id' | 'detail'>(
      this,
      { id: false, detail: false, source: observableRef },
      { autoBind: true },
    );
  }

  load() {
    prepareTargets();
    return this.detail.load();
  }

  /** Waits for the load, unless the page was opened with it. */
  async defaults() {
    if (!this.source?.unitType_Text) await this.detail.get().catch(() => {});
    if (!this.source?.unitType_Text) throw notShown('请等待数据获取完成');
  }

  /** Shares its lock with the buttons on the source's card. */
  get subject() {
    return `source/${this.id}`;
  }

  get input() {
    return [this.quantity, this.price, this.total, this.unitType];
  }

  seen(isDoubtful = false): Seen | undefined {
    if (this.source) return seenSource(this.source, this.follow, isDoubtful ? this.isAsSent : undefined);
  }

  /** If the unit has changed, the user must type quantity and price again. */
  private follow(now: SourceOrderRecord) {
    const { source, priceUnit } = this;
    this.source = now;
    publishUnits(now).then(units =>
      runInAction(() => {
        this.units = units;
      }),
    );
    if (!source || this.priceUnit === priceUnit) return;
    Object.assign(this, { unitType: undefined, quantity: '', price: '0', total: '0' });
    return `货物单位已变更，运输单价按${this.priceUnit}计，请重新填写`;
  }

  /** The chosen unit, or that of the goods. */
  get publishUnitType() {
    return this.unitType ?? this.source?.unitType;
  }

  get unitText() {
    const chosen = this.units.find(({ value }) => value === this.unitType);
    return chosen?.name ?? this.source?.unitType_Text ?? '';
  }

  /** Goods that are offered by the car still have a price per ton. */
  get priceUnit() {
    return whole`元/${showUnitNameText(this.source, this.source?.unitType_Text)}`;
  }

  /** Without a total if the goods are offered by the car: the weight of a car load is not known yet. */
  get hasTotal() {
    return this.publishUnitType === this.source?.unitType;
  }

  /** If the unit has changed, the user must type the quantity again. */
  chooseUnit(_name: string, position: number) {
    const unitType = this.units[position].value;
    if (unitType === this.publishUnitType) return;
    this.unitType = unitType;
    this.quantity = '';
    this.total = '0';
  }

  balance(typed: keyof PricedLoad) {
    if (!this.hasTotal) return;
    Object.assign(this, balanceTotal(this, typed, this.filledIn, { price: '', total: '0' }));
  }

  /** Shows the first error. */
  check() {
    const { quantity, price, total, source, publishUnitType } = this;
    return passes([
      [!quantity, '请输入货物重量'],
      [Number(quantity) === 0, '货物数量必须大于0'],
      // On a slow line, it may have been typed before the unit was known.
      [publishUnitType === 'cube' && quantity.includes('.'), '货物数量必须为整数'],
      [
        Number(quantity) > LARGEST,
        `分配数量不能大于${LARGEST}${showUnitNameText(source, source?.unitType_Text)}`,
      ],
      [!price, '请输入运输单价'],
      [!total, '请输入预估总价'],
    ]);
  }

  publish(onDone: () => void): DealData<boolean> | undefined {
    const { source, quantity, price, total, priceUnit, publishUnitType = 'none' } = this;
    if (!source) return;
    const input: SourcePublishInput = {
      sourceOrderId: source.id,
      planQty: Number(quantity),
      price: Number(price),
      total: Number(total),
      priceUnit: source.unitType ?? '',
      publishUnitType,
    };
    Toast.loading('发布中...');
    return {
      requestPromise: () => send(source, input),
      lookUp: this.findAttempt,
      dealResponse(isPublished) {
        if (!isPublished) return Toast.fail('提交失败！');
        Toast.info('提交成功！');
        const { planQty, price } = input;
        const unit = { priceUnit_txt: priceUnit, ...(publishUnitType === 'cube' && inCars) };
        const offer = { publishQty: planQty, adPrice: price, unitPrice: price, ...unit };
        const toDrivers = { scramblePlanQty: planQty, scrambleResidueQty: planQty };
        const mode = source.assignMode ?? 'none';
        tellSource(source.id, mode, mode === 'scramble' ? { ...offer, ...toDrivers } : offer);
      },
      leadOn: isPublished => isPublished && onDone(),
    };
  }

  /** The load is published with the values of this form. It does not matter which user has done it. */
  private isAsSent(now: SourceOrderRecord) {
    const { runStatus, publishQty, unitPrice, adPrice, publishUnitType_Text } = now;
    const ownUnit = showUnitNameText(now, now.unitType_Text);
    return (
      runStatus !== this.source?.runStatus &&
      publishQty === Number(this.quantity) &&
      (publishUnitType_Text || ownUnit) === (this.hasTotal ? ownUnit : this.unitText) &&
      [unitPrice, adPrice].includes(Number(this.price))
    );
  }

  /** After a lost answer: checks whether the load was published. */
  private async findAttempt() {
    const now = await BillReview.getSourceOrderService().getDetail(this.id);
    if (this.isAsSent(now)) return true;
    if (now.runStatus !== this.source?.runStatus) throw notShown('该货源已发布，请返回核对');
  }
}

/** Each way to publish has its own endpoint. */
function send({ assignMode, runStatus }: SourceOrderRecord, input: SourcePublishInput) {
  const bidding = BillReview.getSourceOrderBiddingService();
  if (assignMode === 'delegate') return BillReview.getSourceOrderService().delegatePlatform(input);
  if (assignMode === 'scramble') return BillReview.getScrambleService().createScramble(input);
  if (assignMode !== 'bidding') return null;
  return runStatus === 'biddingClose'
    ? bidding.reOpenBidding(input)
    : bidding.sourceOrderPublishBidding(input);
}
