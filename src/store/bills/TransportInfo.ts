import { runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import { DateUtil } from '../../model/format/DateUtil';
import { Toast } from '../../platform/Toast';
import { type GoodsUnit, TransportNode, type TransportStep } from './TransportNode';

/** What was recorded at one step, as people read it. */
export interface RecordedLine {
  name: string;
  facts: string[];
  /** The file ids of its pictures. */
  pictures: string;
}

const steps = ['到装货点', '装车', '到站', '签收'];

/** What was recorded on the way of a waybill: shown, corrected and sent back with its return bill. */
export class TransportInfo {
  readonly loadable: TransportNode;
  readonly onRoad: TransportNode;
  readonly arrived: TransportNode;
  readonly acceptance: TransportNode;

  constructor(
    public known: TransportNodeRecord[] | null = [],
    goods: GoodsUnit = {},
    private readonly consignmentId = '',
  ) {
    const unitType = known?.find(each => each.unitType)?.unitType ?? goods.unitType;
    const at = (node: TransportStep) =>
      new TransportNode(node, { ...goods, unitType }, recordAt(node, known));
    this.loadable = at('loadable');
    this.onRoad = at('onRoad');
    this.arrived = at('arrived');
    this.acceptance = at('acceptance');
  }

  static async load(consignmentId: string, goods?: GoodsUnit) {
    return new TransportInfo(await read(consignmentId), goods, consignmentId);
  }

  read() {
    return read(this.consignmentId);
  }

  /** Takes over what others have recorded or corrected meanwhile. */
  follow(records: TransportNodeRecord[] | null) {
    this.known = records;
    runInAction(() => {
      for (const node of this.nodes) {
        const record = recordAt(node.node, records);
        if (record) node.follow(record);
      }
    });
  }

  /** The steps in their order, and the number of the signed bill. */
  get lines(): RecordedLine[] {
    const { loadable, onRoad, arrived, acceptance } = this;
    return [
      ...[loadable, onRoad, arrived, acceptance].map(({ facts, images }, at) => ({
        name: steps[at],
        facts,
        pictures: images.map(({ uri }) => uri).join(),
      })),
      { name: '签收单号', facts: acceptance.signCode ? [acceptance.signCode] : [], pictures: '' },
    ];
  }

  private get nodes() {
    return [this.acceptance, this.onRoad, this.loadable, this.arrived];
  }

  /** The platform has all of it as it stands here. */
  get isRecorded() {
    return this.nodes.every(({ isRecorded }) => isRecorded);
  }

  get transportList() {
    return this.nodes.map(({ input }) => input);
  }

  /** The pictures that were taken out. Their files are named until what stands here now has been stored. */
  get unusedFiles() {
    const used = new Set(this.nodes.flatMap(({ images }) => images.map(({ uri }) => uri)));
    return this.nodes.flatMap(({ files }) => [...files]).filter(file => !used.has(file));
  }

  checkTimes() {
    const nodes = [this.loadable, this.onRoad, this.arrived, this.acceptance];
    return checkTimes(nodes.map(({ transportTime }) => transportTime));
  }
}

const read = (consignmentId: string) => BillReview.getConsignmentService().getTransportInfo(consignmentId);

/** Of two records of one node the later one counts. */
const recordAt = (step: TransportStep, records: TransportNodeRecord[] | null) =>
  records?.findLast(({ node }) => node === step);

/** Tests the times of the four nodes, in their order, and says what is wrong with the first that fails. */
export function checkTimes(times: string[]) {
  const missing = times.findIndex(time => !time);
  if (missing >= 0) {
    Toast.fail(`请选择${steps[missing]}时间`);
    return false;
  }
  // Times are shown and chosen to the minute, but recorded to the second.
  const minutes = ['1970-01-01', ...times].map(time => Math.floor(DateUtil.getCurrentTimeStamp(time) / 60));
  const wrong = steps.findIndex((_, index) => !(minutes[index + 1] >= minutes[index]));
  // A time that cannot be read ends the test: nothing after it is compared.
  if (wrong < 0 || Number.isNaN(minutes[wrong]) || Number.isNaN(minutes[wrong + 1])) return true;
  Toast.fail(wrong ? `${steps[wrong]}时间不能小于${steps[wrong - 1]}时间` : '到装货点时间有误');
  return false;
}
