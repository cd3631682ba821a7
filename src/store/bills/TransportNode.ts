import { makeAutoObservable } from 'mobx';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import type { TransportGoods } from '../../api/bill/OrderFields';
import type { TransportNodeInput } from '../../api/bill/ReceiptServiceProxy';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';

/** How the goods of a transport are measured. */
export type GoodsUnit = Pick<TransportGoods, 'unitType' | 'unitName'> & { proportion?: number | null };

/** The nodes at which something is recorded, in the order of the way. */
export type TransportStep = 'loadable' | 'onRoad' | 'arrived' | 'acceptance';

/** What was recorded at one node of a transport, and may be corrected. */
export class TransportNode {
  transportTime: string;
  /** The file ids of the pictures. */
  images: { uri: string }[];
  /** As people read and type it: vehicle loads are weighed in tons, other goods counted in their own unit. */
  quantity: string;
  remark?: string;
  /** All pictures that ever stood here. */
  readonly files = new Set<string>();

  constructor(
    readonly node: TransportStep,
    private readonly goods: GoodsUnit,
    private readonly record?: TransportNodeRecord,
  ) {
    this.transportTime = record?.transportTime ?? '';
    this.images = (record?.attachs ?? '')
      .split(',')
      .filter(Boolean)
      .map(uri => ({ uri }));
    for (const { uri } of this.images) this.files.add(uri);
    this.quantity = this.recordedQuantity;
    this.remark = record?.remark ?? undefined;
    makeAutoObservable<this, 'goods' | 'record'>(
      this,
      { node: false, files: false, goods: false, record: false },
      { autoBind: true },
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

  private get recordedQuantity() {
    const { tonNumber, unitAmount } = this.record ?? {};
    return String((this.goods.unitType === 'cube' ? tonNumber : unitAmount) ?? 0);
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
    const { node, transportTime, images, quantity, remark, record, goods, isWeighed } = this;
    const { unitType, proportion } = goods;
    const isTyped = isWeighed && quantity !== this.recordedQuantity;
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
      remark: remark === (record?.remark ?? undefined) ? undefined : remark,
    };
  }
}
