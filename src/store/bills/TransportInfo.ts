import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { TransportNodeRecord } from '../../api/bill/ConsignmentServiceProxy';
import { DateUtil } from '../../model/format/DateUtil';
import { Toast } from '../../platform/Toast';
import { type GoodsUnit, TransportNode, type TransportStep } from './TransportNode';

const steps = ['到装货点', '装车', '到站', '签收'];

/** What was recorded on the way of a waybill: shown, corrected and sent back with its return bill. */
export class TransportInfo {
  /** The number of the signed bill. */
  signCode: string;
  readonly loadable: TransportNode;
  readonly onRoad: TransportNode;
  readonly arrived: TransportNode;
  readonly acceptance: TransportNode;

  /** Of two records of one node the later one counts. */
  constructor(records: TransportNodeRecord[] | null = [], goods: GoodsUnit = {}) {
    const unitType = records?.find(each => each.unitType)?.unitType ?? goods.unitType;
    const at = (node: TransportStep) =>
      new TransportNode(node, { ...goods, unitType }, records?.filter(each => each.node === node).at(-1));
    this.loadable = at('loadable');
    this.onRoad = at('onRoad');
    this.arrived = at('arrived');
    this.acceptance = at('acceptance');
    this.signCode = records?.filter(each => each.node === 'acceptance').at(-1)?.transportCode ?? '';
    makeAutoObservable(
      this,
      { loadable: false, onRoad: false, arrived: false, acceptance: false },
      { autoBind: true },
    );
  }

  static async load(consignmentId: string, goods?: GoodsUnit) {
    const records = await BillReview.getConsignmentService().getTransportInfo(consignmentId);
    return new TransportInfo(records, goods);
  }

  setSignCode(signCode: string) {
    this.signCode = signCode;
  }

  private get nodes() {
    return [this.acceptance, this.onRoad, this.loadable, this.arrived];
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
