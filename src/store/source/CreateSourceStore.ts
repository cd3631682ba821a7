import dayjs from 'dayjs';
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import type { AgentShipper } from '../../api/auth/EnterpriseServiceProxy';
import type { Goods } from '../../api/auth/GoodsServiceProxy';
import type { GoodsUnit } from '../../api/auth/GoodUnitInTypeServiceProxy';
import type { Project } from '../../api/auth/ProjectsServiceProxy';
import type { SourceOrderForm } from '../../api/bill/SourceOrderServiceProxy';
import { alreadyTold } from '../../api/Refusal';
import { tellNoAnswer } from '../../api/tellFailure';
import { DicTypeEnum } from '../../enums/AuthEnums';
import { changesIn } from '../../model/changesIn';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { setNameWithAlias } from '../../model/settings/PickerDataStore';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { LoginStore } from '../account/LoginStore';
import { copiedSource } from './copiedSource';
import { Loaded } from './Loaded';
import { formatLoss, type LossUnit, lossUnitOf } from './lossRate';
import { modesFor, type Option, patternsOffered, prepareTargets, targetsFor } from './publishTargets';
import { RouteDistance } from './RouteDistance';
import { SourceSide } from './SourceSide';

/** What the form takes of the goods that were picked. */
export type PickedGoods = Omit<Goods, 'goodsTypeList' | 'lossRate'> & { lossRate: number | string };

/** The unit that was last used for each category of goods. */
type UsedUnits = { goodsCategoryId: string; goodsUnitId: string }[];

const readUsedUnits = async () =>
  (await StorageUtil.getObjectData<UsedUnits>(StorageKeys.HistoryGoodsUnitKey)) ?? [];

/** What the user fills in to create a goods source, to copy one or to edit a draft. */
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
  /** The contract that belongs to the target is accepted. */
  agreeMent = false;
  isTransportPriceShow = true;

  planNumber = '';
  price = '';
  deliverDate = '';
  transitDay = '';
  /** In years; 0 demands nothing. */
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
  /** In percent; null where the platform has set none. */
  taxRate: Loaded<number | null>;
  readonly carTypes = new Loaded(async () =>
    setNameWithAlias(
      (await AuthApi.getDataDictionaryService().getDataDictionaries(DicTypeEnum.CarType)) ?? [],
    ),
  );

  private opening?: Promise<unknown>;
  /** The fields of the draft as they were sent last. Found there, they are no news, though no answer came. */
  sent: Partial<ReturnType<typeof copiedSource>> = {};

  constructor(
    /** The draft that is edited, or the source that is copied, as it was stored last. */
    public source?: SourceOrderForm,
    public status?: 'new' | 'update',
    public billId = source?.id ?? '',
  ) {
    if (source) Object.assign(this, copiedSource(source));
    // A load that is sent once more is not picked up at the time of the first one.
    if (status === 'new' && this.isOverdue()) this.deliverDate = '';
    this.delivery = new SourceSide('delivery', source?.orderDelivery);
    this.receiving = new SourceSide('receivor', source?.orderReceiving);
    this.distance = new RouteDistance(this.delivery, this.receiving);
    this.goodsUnits = this.unitsOf(this.goods?.goodsCategoryId);
    this.projects = this.projectsOf(this.shipper?.id);
    this.taxRate = this.taxRateOf(this.shipper?.id);
    makeAutoObservable<this, 'opening'>(
      this,
      {
        source: false,
        opening: false,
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

  /** Loads what there is to choose from. What has not come is asked for again when it is needed. */
  open() {
    this.opening = Promise.allSettled([
      prepareTargets().then(this.offerTarget),
      this.delivery.loadUnits(),
      this.receiving.loadUnits(),
      this.carTypes.load(),
      this.projects.load(),
      this.taxRate.load(),
      this.goods && this.offerUnits(),
      this.shipper && this.findShipper(),
    ]);
    return this.opening;
  }

  /** Waits for what the form fills in by itself. What has not come is asked for again; a failure is thrown. */
  async chooseDefaults() {
    await this.opening;
    await Promise.all([
      this.delivery.chooseDefaults(),
      this.receiving.chooseDefaults(),
      this.goods && this.offerUnits(),
      this.isTaxFree || this.taxRate.get(),
      this.distance.settled,
    ]);
  }

  /** Whether the load should have been picked up before this hour. */
  isOverdue() {
    return !!this.deliverDate && this.deliverDate < dayjs().format('YYYY-MM-DD HH:00:00');
  }

  /** Takes over what others have changed in the draft; all else stays as the user has typed it. */
  follow(now: SourceOrderForm) {
    const { source = now } = this;
    const after = copiedSource(now);
    const changes = changesIn(this.sent, changesIn(copiedSource(source), after));
    Object.assign(this, changes);
    // A quantity counts in the unit for which it was typed.
    if (changes.unit) this.planNumber = after.planNumber;
    if (changes.goods) this.goodsUnits = this.unitsOf(changes.goods.goodsCategoryId);
    if ('shipper' in changes) this.loadForShipper();
    // Another target has another contract.
    if (changes.target) this.agreeMent = false;
    const { orderDelivery, orderReceiving } = changesIn(source, now);
    if (orderDelivery) this.delivery.copy(orderDelivery);
    if (orderReceiving) this.receiving.copy(orderReceiving);
    this.source = now;
  }

  noteSent() {
    const fields = Object.keys(this.source ? copiedSource(this.source) : {}) as (keyof typeof this.sent)[];
    this.sent = Object.fromEntries(fields.map(field => [field, this[field]]));
  }

  /** Late answers for either side are dropped from now on. */
  leave() {
    this.delivery.clear();
    this.receiving.clear();
  }

  /** Takes goods that were picked or have just been added. */
  chooseBack(goods: PickedGoods) {
    this.goods = goods;
    this.typeCode = goods.typeCode;
    this.lossUnit = lossUnitOf(goods.lossUnit_Text);
    this.lossRate = formatLoss(goods.lossRate, this.lossUnit);
    this.chooseUnit();
    this.goodsUnits = this.unitsOf(goods.goodsCategoryId);
    this.offerUnits().catch(() => {});
  }

  /** A quantity counts in the unit for which it was typed. */
  chooseUnit(unit?: GoodsUnit) {
    if (unit?.id === this.unit?.id) return;
    this.unit = unit;
    this.planNumber = '';
  }

  /** Chooses the only unit of the goods, or the one that was used last, unless an offered one is chosen. */
  private async offerUnits() {
    const { goodsUnits, goods, unit } = this;
    const units = await goodsUnits.get();
    const used = (await readUsedUnits()).find(
      ({ goodsCategoryId }) => goodsCategoryId === goods?.goodsCategoryId,
    );
    const isCurrent = goodsUnits === this.goodsUnits && unit === this.unit;
    if (!isCurrent || !units.length || units.some(({ id }) => id === unit?.id)) return;
    this.chooseUnit(units.length === 1 ? units[0] : units.find(({ id }) => id === used?.goodsUnitId));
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

  /** Follows the certifications of the shipper, or the user's own while those are not known. */
  get targets() {
    return targetsFor(this.shipper?.shipperState ? this.shipper : undefined);
  }

  /** For the row that is touched before they have come. */
  async loadTargets() {
    await LoginStore.getPatternSet();
    if (LoginStore.isPatternSetKnown) return this.targets;
    tellNoAnswer();
    throw alreadyTold();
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

  /** The estimate is asked for where carriers or drivers are chosen one by one. */
  get hidePlanNumber() {
    return this.mode?.value !== 'assign' && this.mode?.value !== 'driver';
  }

  chooseShipperBack(shipper: AgentShipper) {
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
    this.project = undefined;
    this.loadForShipper();
  }

  private loadForShipper() {
    this.projects = this.projectsOf(this.shipper?.id);
    this.taxRate = this.taxRateOf(this.shipper?.id);
    this.projects.prepare();
    this.taxRate.prepare();
  }

  /** Loads the shipper's certifications, which the stored form of a source does not contain. */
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

  /** A target that is not offered any more has to be chosen anew. */
  private dropTarget() {
    if (!this.targets.some(({ value }) => value === this.target?.value)) this.chooseTarget();
  }

  /** What the user has chosen, unless the platform leaves no choice. */
  get tax() {
    const { haveSourceTax, notSourceTax } = LogisticsSettingStore;
    if (haveSourceTax && !notSourceTax) return '含服务费';
    return this.taxRate.value === 0 ? '不含服务费' : this.taxType;
  }

  get isTaxFixed() {
    const { haveSourceTax, notSourceTax } = LogisticsSettingStore;
    return (haveSourceTax && !notSourceTax) || this.taxRate.value === 0;
  }

  /** Nobody is asked for the fee: the platform has none, or the load goes to carriers, whose price never contains it. */
  get isTaxFree() {
    const { haveSourceTax, notSourceTax } = LogisticsSettingStore;
    return (notSourceTax && !haveSourceTax) || this.target?.value === 'carrierOrder';
  }

  /** The contract that the shipper accepts with this target. */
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
