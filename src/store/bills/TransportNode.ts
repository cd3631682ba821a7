import { compareStructural, makeAutoObservable, observableRef } from 'mobx';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import type { TransportGoods } from '../../api/bill/OrderFields';
import type { TransportNodeInput } from '../../api/bill/ReceiptServiceProxy';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { changesIn } from '../../model/changesIn';
import { DateUtil } from '../../model/format/DateUtil';

/** How the goods of a transport are measured. */
export type GoodsUnit = Pick<TransportGoods, 'unitType' | 'unitName'> & { proportion?: number | null };

/** The nodes at which something is recorded, in the order of the way. */
export type TransportStep = 'loadable' | 'onRoad' | 'arrived' | 'acceptance';

/** What was recorded at one node of a transport, and may be corrected. */
export class TransportNode {
  transportTime = '';
  /** The file ids of the pictures. */
  images: { uri: string }[] = [];
  /** As people read and type it: vehicle loads are weighed in tons, other goods counted in their own unit. */
  quantity = '';
  /** The number of the signed bill, on the last node only. */
  signCode = '';
  remark?: string = undefined;
  /** All pictures that ever stood here. */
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

  /** The fields as the server has them. */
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

  /** Takes over the fields that others have corrected meanwhile; what was typed into the others stays. */
  follow(record: TransportNodeRecord) {
    const before = this.recorded;
    this.record = record;
    Object.assign(this, changesIn(before, this.recorded));
    this.setImages(this.images);
  }

  /** All of it, as people read it. */
  get facts(): string[] {
    const { transportTime, isWeighed, quantity, unit, images, remark } = this;
    return [
      DateUtil.serviceTimeConvertTimeWithoutSecond(transportTime),
      isWeighed && Number(quantity) > 0 && Number(quantity) + unit,
      images.length > 0 && `${images.length}张图片`,
      remark && `备注：${remark}`,
    ].filter(fact => !!fact) as string[];
  }

  /** A number that the platform has taken is not for this form to refuse. */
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

  /** Goods are weighed when they are loaded and when they are unloaded. */
  get isWeighed() {
    return this.node === 'onRoad' || this.node === 'acceptance';
  }

  /** The unit of the quantity. */
  get unit() {
    return CardDataBuilder.getWeightUnit(this.goods, this.goods.unitType);
  }

  /** The most that one vehicle can take of them. */
  get limit() {
    return CardDataBuilder.getInputLimit(this.goods.unitType, this.goods.proportion);
  }

  setImages(images: { uri: string }[]) {
    this.images = images;
    for (const { uri } of images) this.files.add(uri);
  }

  /** Says what is wrong with a quantity that no vehicle can take. */
  quantityFault(name: string) {
    const quantity = Number.parseFloat(this.quantity);
    if (quantity > 0 && quantity <= this.limit) return;
    return `请输入正确${name}数量(0<数量<=${this.limit}${this.unit})`;
  }

  /** As it is sent. What nobody touched goes back as it came. */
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
