import { runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import { DateUtil } from '../../model/format/DateUtil';
import { Toast } from '../../platform/Toast';
import { type GoodsUnit, TransportNode, type TransportStep } from './TransportNode';

/** The record of one step, as texts for the user. */
export interface RecordedLine {
  name: string;
  facts: string[];
  /** The file ids, joined by ",". */
  pictures: string;
}

const steps = ['到装货点', '装车', '到站', '签收'];

/** The records of a transport. They are shown, corrected and sent back with the return bill. */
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

  static async load(consignmentId: string, goods?: Promise<GoodsUnit>) {
    const [records, unit] = await Promise.all([read(consignmentId), goods]);
    return new TransportInfo(records, unit, consignmentId);
  }

  read() {
    return read(this.consignmentId);
  }

  /** Takes over changes by other users. */
  follow(records: TransportNodeRecord[] | null) {
    this.known = records;
    runInAction(() => {
      for (const node of this.nodes) {
        const record = recordAt(node.node, records);
        if (record) node.follow(record);
      }
    });
  }

  /** All steps in their order, then the number of the signed bill. */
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

  /** Whether the server has all these values. */
  get isRecorded() {
    return this.nodes.every(({ isRecorded }) => isRecorded);
  }

  get transportList() {
    return this.nodes.map(({ input }) => input);
  }

  /** The pictures that were removed. Their files can be deleted after these records are saved. */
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

/** If a step has several records, the last one counts. */
const recordAt = (step: TransportStep, records: TransportNodeRecord[] | null) =>
  records?.findLast(({ node }) => node === step);

/** Checks the times of the four steps, and shows the first error. */
export function checkTimes(times: string[]) {
  const missing = times.findIndex(time => !time);
  if (missing >= 0) {
    Toast.fail(`请选择${steps[missing]}时间`);
    return false;
  }
  // The user chooses times without seconds, but the records have them.
  const minutes = ['1970-01-01', ...times].map(time => Math.floor(DateUtil.getCurrentTimeStamp(time) / 60));
  const wrong = steps.findIndex((_, index) => !(minutes[index + 1] >= minutes[index]));
  // If a time cannot be read, the later ones are not compared.
  if (wrong < 0 || Number.isNaN(minutes[wrong]) || Number.isNaN(minutes[wrong + 1])) return true;
  Toast.fail(wrong ? `${steps[wrong]}时间不能小于${steps[wrong - 1]}时间` : '到装货点时间有误');
  return false;
}
