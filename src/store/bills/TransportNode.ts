import { compareStructural, makeAutoObservable, observableRef } from 'mobx';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import type { TransportGoods } from '../../api/bill/OrderFields';
import type { TransportNodeInput } from '../../api/bill/ReceiptServiceProxy';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { changesIn } from '../../model/changesIn';
import { DateUtil } from '../../model/format/DateUtil';

/** The unit of the goods. */
export type GoodsUnit = Pick<TransportGoods, 'unitType' | 'unitName'> & { proportion?: number };

/**
 * The steps of a transport with a record, in their order: arrived for loading, loaded, arrived for unloading, signed.
 */
export type TransportStep = 'loadable' | 'onRoad' | 'arrived' | 'acceptance';

/** The record of one step. It can be corrected. */
export class TransportNode {
  transportTime = '';
  /** `uri` is the file id. */
  images: { uri: string }[] = [];
  /** The quantity as the user sees it: in tons for an order by the vehicle, otherwise in the goods' own unit. */
  quantity = '';
  /** The number of the signed bill. Only the last step has it. */
  signCode = '';
  remark?: string = undefined;
  /** All pictures that this step has ever had. */
  readonly files = new Set<string>();

  constructor(
    readonly node: TransportStep,
    private readonly goods: GoodsUnit,
    private record?: TransportNodeRecord,
  ) {
    Object.assign(this, this.recorded);
    this.setImages(this.images);
    makeAutoObservable<this, 'goods' | 'record'>(
      this,
      { node: false, files: false, goods: false, record: observableRef },
      { autoBind: true },
    );
  }

  /** The values on the server. */
  private get recorded() {
    const { transportTime, attachs, tonNumber, unitAmount, transportCode, remark } = this.record ?? {};
    const files = (attachs ?? '').split(',').filter(Boolean);
    return {
      transportTime: transportTime ?? '',
      images: files.map(uri => ({ uri })),
      quantity: String((this.goods.unitType === 'cube' ? tonNumber : unitAmount) ?? 0),
      signCode: transportCode ?? '',
      remark: remark ?? undefined,
    };
  }

  /** Takes over the fields that other users have changed. All others keep the user's input. */
  follow(record: TransportNodeRecord) {
    const before = this.recorded;
    this.record = record;
    Object.assign(this, changesIn(before, this.recorded));
    this.setImages(this.images);
  }

  /** The record as texts for the user. */
  get facts(): string[] {
    const { transportTime, isWeighed, quantity, unit, images, remark } = this;
    return [
      DateUtil.serviceTimeConvertTimeWithoutSecond(transportTime),
      isWeighed && Number(quantity) > 0 && Number(quantity) + unit,
      images.length > 0 && `${images.length}张图片`,
      remark && `备注：${remark}`,
    ].filter(fact => !!fact) as string[];
  }

  /** Whether the user has changed the number. An old one is not checked, because the server has accepted it. */
  get isSignCodeTyped() {
    return this.signCode !== this.recorded.signCode;
  }

  get isRecorded() {
    const stored = new TransportNode(this.node, this.goods, this.record);
    return compareStructural(
      [stored.facts, stored.images, stored.signCode],
      [this.facts, this.images, this.signCode],
    );
  }

  /** The goods are weighed after loading and after unloading. */
  get isWeighed() {
    return this.node === 'onRoad' || this.node === 'acceptance';
  }

  get unit() {
    return CardDataBuilder.getWeightUnit(this.goods, this.goods.unitType);
  }

  /** The largest quantity for one vehicle. */
  get limit() {
    return CardDataBuilder.getInputLimit(this.goods.unitType, this.goods.proportion);
  }

  setImages(images: { uri: string }[]) {
    this.images = images;
    for (const { uri } of images) this.files.add(uri);
  }

  /** The error if the quantity is not possible for one vehicle. */
  quantityFault(name: string) {
    const quantity = Number.parseFloat(this.quantity);
    if (quantity > 0 && quantity <= this.limit) return;
    return `请输入正确${name}数量(0<数量<=${this.limit}${this.unit})`;
  }

  /** The record as the server expects it. Unchanged values are sent back as they came. */
  get input(): TransportNodeInput {
    const { node, transportTime, images, quantity, remark, record, recorded, goods, isWeighed } = this;
    const { unitType, proportion } = goods;
    const isTyped = isWeighed && quantity !== recorded.quantity;
    return {
      node,
      transportTime,
      tonNumber: isTyped
        ? CardDataBuilder.getTransportTonCount(unitType, quantity, proportion)
        : (record?.tonNumber ?? 0),
      unitAmount:
        isWeighed && unitType === 'cube' ? 1 : isTyped ? Number(quantity) : (record?.unitAmount ?? 0),
      attachs: images.map(({ uri }) => uri).join(','),
      comment: '',
      serialNumber: 1,
      remark: remark === recorded.remark ? undefined : remark,
    };
  }
}
