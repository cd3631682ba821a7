import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { CarrierStatistics } from '../../api/bill/CarrierOrderServiceProxy';
import type { ConsignmentStatistics } from '../../api/bill/ConsignmentServiceProxy';
import type { ReceiptStatistics } from '../../api/bill/ReceiptServiceProxy';
import { TestIds } from '../../components/TestIds';
import type {
  CarrierOrderSearchStatus,
  ConsignmentSearchStatus,
  ReceiptFilterStatus,
} from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

/** A tile in the tab 单据: the documents in one state, with their number. */
export interface DocumentTile<Status extends string = string> {
  StatusText: string;
  /** A key of `BillImages`. */
  image:
    | 'icon_wating'
    | 'icon_running'
    | 'icon_exception'
    | 'refuse'
    | 'over'
    | 'no_sure'
    | 'order_refuse'
    | 'sure'
    | 'order_transport'
    | 'loading_place'
    | 'loading'
    | 'in_transit';
  Status: Status;
  /** Undefined until it is loaded. */
  Count?: number;
  hideItem?: boolean;
  testID?: string;
}

interface Counts {
  carrierOrders?: CarrierStatistics;
  returnBills?: ReceiptStatistics;
  waybills?: ConsignmentStatistics;
}

/** A missing count in the answer means 0. */
const countOf = <Answer>(answer: Answer | undefined, key: keyof Answer) =>
  answer && (Number(answer[key]) || 0);

/** The number of documents in each state, for the tab 单据. */
class OrderCount {
  private counts: Counts = {};
  /** The days for which the documents are counted. */
  private range = '';
  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads' | 'range'>(this, { loads: false, range: false }, { autoBind: true });
    AccountSession.onEnd(this.cleanDta);
  }

  /** Loads the counts. Old counts stay visible only if they are for the same days. */
  load(startTime: string, endTime: string) {
    const range = `${startTime}/${endTime}`;
    if (range !== this.range) this.counts = {};
    this.range = range;
    const isCurrent = this.loads.ask();
    const take = <Kind extends keyof Counts>(kind: Kind, request: Promise<Counts[Kind]>) =>
      request.then(
        answer =>
          runInAction(() => {
            if (answer && isCurrent()) this.counts[kind] = answer;
          }),
        () => {},
      );
    take('carrierOrders', BillReview.getCarrierOrderService().getAppCarrierStatistics(startTime, endTime));
    take('waybills', BillReview.getConsignmentService().getAppConsignmentStatistics(startTime, endTime));
    take('returnBills', BillReview.getReceiptService().getAppReceiptStatistics(startTime, endTime));
  }

  cleanDta() {
    this.loads.forget();
    this.range = '';
    this.counts = {};
  }

  /** The tiles at the top: documents that wait for the user. */
  get exceptionDataList(): DocumentTile<CarrierOrderSearchStatus | 'exceptionCount'>[] {
    const { carrierOrders, waybills } = this.counts;
    return [
      {
        StatusText: '待受理',
        image: 'icon_wating',
        Status: 'waitAccept',
        Count: countOf(carrierOrders, 'waittingDispatch'),
      },
      {
        StatusText: '调度中',
        image: 'icon_running',
        Status: 'running',
        Count: countOf(carrierOrders, 'dispatching'),
      },
      {
        StatusText: '协助处理',
        image: 'icon_exception',
        Status: 'exceptionCount',
        Count: countOf(waybills, 'consignmentExceptionVisibleConfirmableCount'),
      },
    ];
  }

  get carrierOrderList(): DocumentTile<CarrierOrderSearchStatus>[] {
    const count = (key: keyof CarrierStatistics) => countOf(this.counts.carrierOrders, key);
    return [
      { StatusText: '已拒绝', image: 'refuse', Status: 'refused', Count: count('refused') },
      { StatusText: '已完成', image: 'over', Status: 'finish', Count: count('finish') },
    ];
  }

  get returnOrderList(): DocumentTile<ReceiptFilterStatus>[] {
    const count = (key: keyof ReceiptStatistics) => countOf(this.counts.returnBills, key);
    return [
      { StatusText: '未确认', image: 'no_sure', Status: 'unconfirmed', Count: count('unconfirmed') },
      { StatusText: '被拒绝', image: 'order_refuse', Status: 'rejected', Count: count('rejected') },
      { StatusText: '已确认', image: 'sure', Status: 'finish', Count: count('finish') },
    ];
  }

  get waybillDataList(): DocumentTile<ConsignmentSearchStatus>[] {
    const count = (key: keyof ConsignmentStatistics) => countOf(this.counts.waybills, key);
    return [
      { StatusText: '待接单', image: 'order_transport', Status: 'waitAccept', Count: count('waitAccept') },
      { StatusText: '待到装货点', image: 'loading_place', Status: 'goingLoad', Count: count('goingLoad') },
      { StatusText: '未装车', image: 'loading', Status: 'loadable', Count: count('loadable') },
      { StatusText: '运输中', image: 'in_transit', Status: 'onRoad', Count: count('onRoad') },
      {
        StatusText: '被拒绝',
        image: 'refuse',
        Status: 'refused',
        Count: count('refused'),
        hideItem: GetUserAppLimitStore.RefusedIsCar === false,
      },
      {
        StatusText: '已签收',
        image: 'over',
        Status: 'acceptance',
        Count: count('acceptance'),
        testID: TestIds.TestBill.billSignedStatus,
      },
    ];
  }
}

export const OrderCountStore = new OrderCount();
