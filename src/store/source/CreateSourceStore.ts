import dayjs from 'dayjs';
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import type { AgentShipper } from '../../api/auth/EnterpriseServiceProxy';
import type { Goods } from '../../api/auth/GoodsServiceProxy';
import type { GoodsUnit } from '../../api/auth/GoodUnitInTypeServiceProxy';
import type { Project } from '../../api/auth/ProjectsServiceProxy';
import type { SourceOrderForm } from '../../api/bill/SourceOrderServiceProxy';
import { DicTypeEnum } from '../../enums/AuthEnums';
import { changesIn } from '../../model/changesIn';
import { FilledIn } from '../../model/FilledIn';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { setNameWithAlias } from '../../model/settings/PickerDataStore';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { copiedSource, isStoredAlike } from './copiedSource';
import { Loaded } from './Loaded';
import { formatLoss, type LossUnit, lossText, lossUnitOf, takeLoss } from './lossRate';
import { modesFor, type Option, patternsOffered, prepareTargets, targetsFor } from './publishTargets';
import { RouteDistance } from './RouteDistance';
import { SourceSide } from './SourceSide';

/** The goods that the user has chosen in the list. */
export type PickedGoods = Omit<Goods, 'goodsTypeList' | 'lossRate'> & { lossRate: number | string };

/** The last used unit for each category of goods. */
type UsedUnits = { goodsCategoryId: string; goodsUnitId: string }[];

async function readUsedUnits() {
  const stored = await StorageUtil.getObjectData<UsedUnits>(StorageKeys.HistoryGoodsUnitKey);
  return Array.isArray(stored) ? stored : [];
}

/** Choices, each with the fields that depend on it. */
const dependents = {
  goods: ['typeCode', 'unit'],
  unit: ['planNumber'],
  target: ['mode'],
  shipper: ['project'],
} as const;

/** The form that creates a goods source, copies one or edits a draft. */
export class CreateSourceStore {
  goods?: Pick<Goods, 'id' | 'name' | 'goodsCategoryId' | 'goodsCategoryName'> = undefined;
  unit?: GoodsUnit = undefined;
  typeCode = '';
  lossRate = '';
  lossUnit: LossUnit = '‰';

  shipper?: Partial<AgentShipper> & Pick<AgentShipper, 'id' | 'enterPriseName'> = undefined;
  project?: Project = undefined;
  pattern: Option = patternsOffered()[0];
  target?: Option = undefined;
  mode?: Option = undefined;
  taxType = '';
  /** The user has accepted the contract, which depends on the target. */
  agreeMent = false;
  isTransportPriceShow = true;

  planNumber = '';
  private lastUnit: Omit<GoodsUnit, 'id'> = { unitName: '吨', unitCompany: 'ton' };
  price = '';
  deliverDate = '';
  transitDay = '';
  /** In years. 0 means no condition. */
  drivingAge = 0;
  vehicleAge = 0;
  carType?: Pick<DictionaryEntry, 'id' | 'name'> = undefined;
  carLength = '';
  capacity = '';
  axisNumber = '';
  payWay = '';
  remarks = '';
  file = { id: '', name: '' };

  readonly delivery: SourceSide;
  readonly receiving: SourceSide;
  readonly distance: RouteDistance;

  goodsUnits: Loaded<GoodsUnit[]>;
  projects: Loaded<Project[]>;
  /** In percent. Null if the platform has not set it. */
  taxRate: Loaded<number | null>;
  readonly carTypes = new Loaded(async () =>
    setNameWithAlias(
      (await AuthApi.getDataDictionaryService().getDataDictionaries(DicTypeEnum.CarType)) ?? [],
    ),
  );

  private readonly filledIn = new FilledIn();
  /** The requests at the start whose answers may change a value. */
  private filling?: Promise<unknown>;
  /** The draft that the form changes. Without one, it creates a load. */
  draftId?: string = undefined;
  /** The draft as it was last sent. If the server has these values, they are no change by a colleague. */
  sent?: CreateSourceStore;

  constructor(
    /** The edited draft or the copied source, as last read from the server. */
    public source?: SourceOrderForm,
    status?: 'new' | 'update',
  ) {
    if (status === 'update') this.draftId = source?.id;
    if (source) Object.assign(this, copiedSource(source));
    // Other goods bring their own loss and unit, as in a new form.
    this.filledIn.note('loss', lossText(this));
    this.filledIn.note('unit', this.unit?.id);
    // The pickup time of the copied load may be in the past.
    if (status === 'new' && this.isOverdue()) this.deliverDate = '';
    this.delivery = new SourceSide('delivery', source?.orderDelivery);
    this.receiving = new SourceSide('receivor', source?.orderReceiving);
    this.distance = new RouteDistance(this.delivery, this.receiving);
    this.goodsUnits = this.unitsOf(this.goods?.goodsCategoryId);
    this.projects = this.projectsOf(this.shipper?.id);
    this.taxRate = this.taxRateOf(this.shipper?.id);
    makeAutoObservable<this, 'filling'>(
      this,
      {
        source: false,
        filling: false,
        sent: false,
        goods: observableRef,
        unit: observableRef,
        shipper: observableRef,
        delivery: false,
        receiving: false,
        distance: false,
        carTypes: false,
      },
      { autoBind: true },
    );
  }

  private unitsOf(categoryId = '') {
    return new Loaded(
      async () => (await AuthApi.getGoodUnitInTypeService().getGoodUnitInTypeByTypeId(categoryId)) ?? [],
    );
  }

  private projectsOf(enterpriseId?: string) {
    return new Loaded(
      async () => (await AuthApi.getProjectsServiceProxyService().getProjectBox(enterpriseId)) ?? [],
    );
  }

  private taxRateOf(enterpriseId?: string) {
    return new Loaded(
      async () => (await AuthApi.getEnterpriseService().getTaxRateByPlatform(enterpriseId)) ?? null,
    );
  }

  /** Loads the choices of the form. If a request fails, it is repeated when its row needs the data. */
  open() {
    this.filling = Promise.allSettled([
      prepareTargets().then(this.offerTarget),
      this.delivery.loadUnits(),
      this.receiving.loadUnits(),
      this.goods && this.offerUnits(),
      this.shipper && this.findShipper(),
    ]);
    return Promise.allSettled([
      this.filling,
      this.taxRate.load(),
      this.carTypes.load(),
      this.projects.load(),
    ]);
  }

  /**
   * Waits for the values that the form fills in by itself. Repeats the failed requests for values that are still
   * missing, and throws if one fails again.
   */
  async defaults() {
    await this.filling;
    await Promise.all([
      this.delivery.chooseDefaults(),
      this.receiving.chooseDefaults(),
      this.goods && !this.unit && this.offerUnits(),
      this.isTaxFree || this.tax === '不含服务费' || this.taxRate.get(),
      this.distance.settled,
    ]);
  }

  /** Whether the pickup time is in the past. */
  isOverdue() {
    return !!this.deliverDate && this.deliverDate < dayjs().format('YYYY-MM-DD HH:00:00');
  }

  /** Takes over a colleague's changes to the draft. All other fields keep the user's input. */
  follow(now: SourceOrderForm) {
    const { source = now, sent } = this;
    const [before, after] = [source, now].map(copiedSource);
    const changes = changesIn(sent ?? before, changesIn(before, after), isStoredAlike);
    // A field changes only together with the choice that it depends on.
    for (const [choice, fields] of Object.entries(dependents)) {
      const name = choice as keyof typeof dependents;
      if (isStoredAlike(this[name], after[name])) continue;
      for (const field of fields)
        if (name in changes) Object.assign(changes, { [field]: after[field] });
        else delete changes[field];
    }
    Object.assign(this, changes);
    // Other goods also replace a colleague's loss.
    if (lossText(this) === lossText(after)) this.filledIn.note('loss', lossText(after));
    if (changes.goods) this.goodsUnits = this.unitsOf(changes.goods.goodsCategoryId);
    if ('shipper' in changes) this.loadForShipper();
    // The contract depends on the target.
    if (changes.target) this.agreeMent = false;
    const { orderDelivery, orderReceiving } = changesIn(source, now);
    if (orderDelivery && !sent?.delivery.isAs(orderDelivery))
      this.delivery.follow(source.orderDelivery, orderDelivery);
    if (orderReceiving && !sent?.receiving.isAs(orderReceiving))
      this.receiving.follow(source.orderReceiving, orderReceiving);
    this.source = now;
  }

  noteSent() {
    const { source, delivery, receiving } = this;
    if (!source) return;
    this.sent = new CreateSourceStore(source);
    const fields = Object.keys(copiedSource(source)) as (keyof ReturnType<typeof copiedSource>)[];
    Object.assign(this.sent, Object.fromEntries(fields.map(field => [field, this[field]])));
    this.sent.delivery.take(delivery);
    this.sent.receiving.take(receiving);
  }

  /** See `subject` of `SubmitButton`. */
  get subject() {
    return `source/${this.draftId ?? `new/${LoginStore.userInfo.enterpriseId}`}`;
  }

  /** The new load has been saved. If a late answer leaves the form open, the next press changes this load. */
  editDraft(id: string) {
    this.draftId = id;
  }

  /** Ignores late answers. */
  leave() {
    this.delivery.clear();
    this.receiving.clear();
  }

  /** Called for goods from the list and for new ones. */
  chooseBack(goods: PickedGoods) {
    if (goods.id === this.goods?.id) return;
    takeLoss(this, goods, this.filledIn, !!this.source);
    this.goods = goods;
    this.typeCode = goods.typeCode;
    const { unit } = this;
    this.setUnit();
    this.goodsUnits = this.unitsOf(goods.goodsCategoryId);
    this.offerUnits(this.filledIn.isOpen('unit', unit?.id) ? undefined : unit).catch(() => {});
  }

  chooseUnit(unit?: GoodsUnit) {
    this.filledIn.forget('unit');
    this.setUnit(unit);
  }

  /** The unit of `planNumber`. It stays while the user has not chosen a unit for other goods. */
  get planUnit() {
    return this.unit?.unitName ? this.unit : this.lastUnit;
  }

  /** If the unit has changed, the user must type the quantity again. */
  private setUnit(unit?: GoodsUnit) {
    this.lastUnit = this.planUnit;
    this.unit = unit;
    if (this.planUnit.unitName === this.lastUnit.unitName) return;
    if (this.planNumber && !this.hidePlanNumber) Toast.add('货物单位已变更，请重新填写预估货源');
    this.planNumber = '';
  }

  /**
   * Chooses the only unit of the goods, or the one that was used last. Keeps a chosen unit if the goods have it, also if
   * it was chosen for other goods.
   */
  private async offerUnits(chosen?: GoodsUnit) {
    const { goodsUnits, goods, unit } = this;
    const units = await goodsUnits.get();
    const used = (await readUsedUnits()).find(
      ({ goodsCategoryId }) => goodsCategoryId === goods?.goodsCategoryId,
    );
    const isCurrent = goodsUnits === this.goodsUnits && unit === this.unit;
    if (!isCurrent || !units.length || units.some(({ id }) => id === unit?.id)) return;
    const kept = units.find(({ unitName }) => unitName === chosen?.unitName);
    if (kept) return this.chooseUnit(kept);
    const offered = units.length === 1 ? units[0] : units.find(({ id }) => id === used?.goodsUnitId);
    this.filledIn.note('unit', offered?.id);
    this.setUnit(offered);
  }

  async rememberUnit() {
    const { goods, unit } = this;
    if (!goods || !unit) return;
    const { goodsCategoryId } = goods;
    const others = (await readUsedUnits()).filter(used => used.goodsCategoryId !== goodsCategoryId);
    StorageUtil.saveObjectData(StorageKeys.HistoryGoodsUnitKey, [
      ...others,
      { goodsCategoryId, goodsUnitId: unit.id },
    ]);
  }

  setLossUnit(unit: string) {
    this.lossUnit = lossUnitOf(unit);
    this.lossRate = formatLoss(this.lossRate, this.lossUnit);
  }

  /** The possible targets depend on the certifications of the shipper. Until these are loaded, the user's own count. */
  get targets() {
    return targetsFor(this.shipper?.shipperState ? this.shipper : undefined);
  }

  get modes() {
    return modesFor(this.target?.value);
  }

  private offerTarget() {
    if (!this.target) this.chooseTarget(this.targets[0]);
  }

  chooseTarget(target?: Option) {
    if (target?.value === this.target?.value) return;
    this.target = target;
    this.agreeMent = false;
    [this.mode] = this.modes;
  }

  /** Not needed if the shipper chooses carriers or drivers himself: they get their own quantities. */
  get hidePlanNumber() {
    return this.mode?.value !== 'assign' && this.mode?.value !== 'driver';
  }

  chooseShipperBack(shipper: AgentShipper) {
    if (shipper.id === this.shipper?.id) return;
    this.shipper = shipper;
    this.chooseTarget();
    this.followShipper();
  }

  clearShipper() {
    this.shipper = undefined;
    this.offerTarget();
    this.dropTarget();
    this.followShipper();
  }

  private followShipper() {
    if (this.project) Toast.info('货主已变更，请重新选择项目');
    this.project = undefined;
    this.loadForShipper();
  }

  private loadForShipper() {
    this.projects = this.projectsOf(this.shipper?.id);
    this.taxRate = this.taxRateOf(this.shipper?.id);
    this.projects.prepare();
    this.taxRate.prepare();
  }

  /** Loads the shipper's certifications, because a saved source does not contain them. */
  private async findShipper() {
    const { shipper } = this;
    const { items } = await AuthApi.getEnterpriseService().getAgentShipper(shipper?.enterPriseName, 0, 20);
    const found = items?.find(({ id }) => id === shipper?.id);
    if (!found || shipper !== this.shipper) return;
    runInAction(() => {
      this.shipper = found;
      this.dropTarget();
    });
  }

  /** If the target is no longer possible, the user must choose another one. */
  private dropTarget() {
    if (!this.targets.some(({ value }) => value === this.target?.value)) this.chooseTarget();
  }

  /** The user's choice, unless the platform allows only one. */
  get tax() {
    const { haveSourceTax, notSourceTax } = LogisticsSettingStore;
    if (haveSourceTax && !notSourceTax) return '含服务费';
    return this.taxRate.value === 0 ? '不含服务费' : this.taxType;
  }

  get isTaxFixed() {
    const { haveSourceTax, notSourceTax } = LogisticsSettingStore;
    return (haveSourceTax && !notSourceTax) || this.taxRate.value === 0;
  }

  /**
   * The service fee is not asked for: the platform has none, or the load goes to carriers, whose price never includes
   * it.
   */
  get isTaxFree() {
    return !LogisticsSettingStore.haveSourceTax || this.target?.value === 'carrierOrder';
  }

  /** The contract that the user must accept for this target. */
  get contract() {
    if (!LogisticsSettingStore.hasAgreement) return undefined;
    if (this.target?.value === 'carrierOrder') return 'platformCarriertoDriverAgreement';
    return this.target?.value === 'platformAppoint' ? 'shipperPlatformtoCarrierAgreement' : undefined;
  }

  clickAgreenMentBack(isTicked: boolean) {
    this.agreeMent = isTicked;
  }

  setFileId(file?: { fileId: string; fileName: string }) {
    this.file = { id: file?.fileId ?? '', name: file?.fileName ?? '' };
  }
}
