import { compareStructural } from 'mobx';
import type { DispatchAnswer, DispatchInput, PrePayInfo } from '../../api/bill/Dispatch';
import { mustExist } from '../../api/mustExist';
import { alreadyShown } from '../../api/Refusal';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { named } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { payment } from '../pay/payment';
import { askAgain, Departures, type Trip } from './Departures';
import type { DispatchInterface } from './DispatchInterface';
import { dispatchBody } from './dispatchBody';
import type { DispatchedOrder, DispatchForm } from './dispatchForm';

/** The form, with the methods that are called after an answer. */
interface OpenForm extends DispatchForm {
  /** A new object each time the form opens. Undefined after it was closed. */
  readonly dispathInterface?: DispatchInterface;
  readonly subject: string;
  checkDriver(): Promise<boolean>;
  follow(order: DispatchedOrder): void;
  clearLoad(): void;
  submitActionHandlerCB(): void;
  submitActionHandlerAgainCB(): void;
}

/** The data that other users may have changed since the form was filled in. */
interface Standing {
  /** The units of quantity and price. */
  units: unknown[];
  /** The new trips with the same driver or car. */
  trips: Trip[];
}

const unitsOf = ({ unitType, unitName, priceUnit, freightUnit }: DispatchedOrder) => [
  unitType,
  unitName,
  priceUnit || freightUnit,
];

const truckOf = ({ truckList: [truck] }: DispatchInput) => named(truck.driverName, truck.plateNumber);

/** Sends the truck of the form, and makes sure that it is not sent twice. */
export class DispatchSending {
  private readonly departures = new Departures();

  constructor(private readonly form: OpenForm) {}

  /** Called when the form opens, and again for the next truck. */
  begin(flow: DispatchInterface) {
    this.departures.begin(flow.getWaybills);
  }

  /** Reads order, trips and papers at the same time, as the page stands still meanwhile. */
  seen(): Seen<Standing> | undefined {
    const { dispathInterface: flow, dataSource } = this.form;
    if (!flow) return;
    const units = unitsOf(dataSource);
    let latest = dataSource;
    return {
      record: { units, trips: [] },
      read: async () => {
        const [order, trips, isFit] = await Promise.all([
          mustExist(flow.getDetail()),
          this.departures.newsOf(this.truck),
          this.form.checkDriver(),
        ]);
        if (!isFit) throw alreadyShown();
        latest = order;
        return { units: unitsOf(order), trips };
      },
      follow: now => {
        this.form.follow(latest);
        if (!compareStructural(now.units, units)) {
          this.form.clearLoad();
          Toast.info('单位已变更，请重新填写数量和单价');
          return;
        }
        return askAgain(now.trips, latest);
      },
    };
  }

  newest = () => this.departures.newest(this.truck, this.form.dataSource);

  private get truck() {
    const { selectDriver, selectCar } = this.form;
    return { driverName: selectDriver.driverName, plateNumber: selectCar.plateNumber };
  }

  /** `isPop`: the form stays open for the next truck. */
  submit(
    flow: DispatchInterface,
    dispatchCallBack: (() => void) | undefined,
    isPop: boolean,
  ): DealData<DispatchAnswer> {
    const body = dispatchBody(this.form, null);
    return {
      requestPromise: flow.assginTurck(body),
      dealResponse: () =>
        this.finish(
          flow,
          body,
          dispatchCallBack,
          isPop ? this.form.submitActionHandlerAgainCB : this.form.submitActionHandlerCB,
        ),
      leadOn: () => {
        if (!isPop) (flow.leave ?? Router.pop)();
      },
    };
  }

  /**
   * Sends a truck together with its prepayment. `onPaid` opens the next page. If the bank has a payment page, it runs
   * after that.
   */
  pay(
    flow: DispatchInterface,
    prePayInfo: PrePayInfo,
    dispatchCallBack: (() => void) | undefined,
    onPaid: () => void,
  ): DealData<DispatchAnswer> {
    const body = dispatchBody(this.form, prePayInfo);
    return payment({
      subject: this.form.subject,
      requestPromise: flow.assginTurck(body),
      tellPaid: () =>
        this.finish(flow, body, dispatchCallBack, () => {
          this.form.submitActionHandlerAgainCB();
          Toast.success('支付成功');
        }),
      tellUnpaid: () => Toast.info(`${truckOf(body)}的预付款尚未支付，请核对后再派车`),
      goOn: onPaid,
    });
  }

  /** `done` clears the form. Before a late answer, the user may have closed it, or filled it in for the next truck. */
  private finish(
    flow: DispatchInterface,
    sent: DispatchInput,
    dispatchCallBack: (() => void) | undefined,
    done: () => void,
  ) {
    // The user is on another page, which must show the new truck.
    if (flow !== this.form.dispathInterface) dispatchCallBack?.();
    else if (compareStructural(sent.truckList, dispatchBody(this.form, null).truckList)) return done();
    else this.form.isAdd = true;
    Toast.info(`${truckOf(sent)}已派车成功`);
  }
}
