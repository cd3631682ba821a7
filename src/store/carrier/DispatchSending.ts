import { compareStructural } from 'mobx';
import type { DispatchAnswer, PrePayInfo, TruckListItem } from '../../api/bill/Dispatch';
import { given } from '../../api/given';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { named } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { askAgain, Departures, newestTrip, type Trip } from './Departures';
import type { DispatchInterface } from './DispatchInterface';
import { dispatchBody } from './dispatchBody';
import type { DispatchedOrder, DispatchForm } from './dispatchForm';

/** The form, with what an answer does to it. */
interface OpenForm extends DispatchForm {
  /** Another one for each opening, and none once it was left. */
  readonly dispathInterface?: DispatchInterface;
  readonly subject: string;
  renew(order: DispatchedOrder): void;
  clearLoad(): void;
  reload(): void;
  submitActionHandlerCB(): void;
  submitActionHandlerAgainCB(): void;
}

/** What others may have changed since the form was filled in. */
interface Standing {
  /** Those in which quantity and price count. */
  units: unknown[];
  /** What has left since then with the same driver or the same car. */
  trips: Trip[];
}

const unitsOf = ({ unitType, unitName, priceUnit, freightUnit }: DispatchedOrder) => [
  unitType,
  unitName,
  priceUnit || freightUnit,
];

/**
 * Sends the truck of the form, once: a colleague may have sent it meanwhile. By the time an answer comes, the form may be
 * gone, or filled in for another truck.
 */
export class DispatchSending {
  private readonly departures = new Departures();
  private asked: Trip[] = [];

  constructor(private readonly form: OpenForm) {}

  /** The form begins with an order, or anew for its next truck. */
  begin(flow: DispatchInterface) {
    this.departures.begin(flow.getWaybills);
  }

  /** After an attempt without an answer, `once` asks about the trucks that have left. */
  seen(isDoubtful: boolean): Seen<Standing> | undefined {
    const { dispathInterface: flow, dataSource, selectDriver, selectCar } = this.form;
    if (!flow) return;
    const units = unitsOf(dataSource);
    let latest = dataSource;
    const truck = { driverName: selectDriver.driverName, plateNumber: selectCar.plateNumber };
    return {
      record: { units, trips: [] },
      read: async () => {
        const [order, trips] = await Promise.all([
          given(flow.getDetail()),
          this.departures.newsOf(truck, flow.getWaybills),
        ]);
        latest = order;
        this.asked = trips;
        return { units: unitsOf(order), trips: isDoubtful ? [] : trips };
      },
      differs: now => {
        this.form.renew(latest);
        if (!compareStructural(now.units, units)) {
          this.form.clearLoad();
          Toast.info('单位已变更，请重新填写');
          return;
        }
        return askAgain(now.trips, latest);
      },
    };
  }

  newest = async () => {
    const { dispathInterface: flow, dataSource, selectDriver, selectCar } = this.form;
    const truck = { driverName: selectDriver.driverName, plateNumber: selectCar.plateNumber };
    return flow && newestTrip(truck, dataSource, flow.getWaybills);
  };

  /** `isPop` keeps the form open for the next truck. */
  submit(
    flow: DispatchInterface,
    dispatchCallBack: (() => void) | undefined,
    isPop: boolean,
  ): DealData<DispatchAnswer> {
    const { truck, ...dispatch } = this.send(flow, null);
    return {
      ...dispatch,
      dealResponse: () =>
        this.finish(
          flow,
          truck,
          dispatchCallBack,
          isPop ? this.form.submitActionHandlerAgainCB : this.form.submitActionHandlerCB,
        ),
      leadOn: () => {
        if (!isPop && this.holds(truck)) (flow.leave ?? Router.pop)();
      },
    };
  }

  /** The same for a truck whose prepayment was confirmed. `onPaid` leads on, when need be from a page of the bank. */
  pay(
    flow: DispatchInterface,
    prePayInfo: PrePayInfo,
    dispatchCallBack: (() => void) | undefined,
    onPaid: () => void,
  ): DealData<DispatchAnswer> {
    const { subject } = this.form;
    const { truck, ...dispatch } = this.send(flow, prePayInfo);
    const here = Router.here();
    const tellPaid = () =>
      this.finish(flow, truck, dispatchCallBack, () => {
        this.form.submitActionHandlerAgainCB();
        Toast.success('支付成功');
      });
    return {
      ...dispatch,
      dealResponse: answer => {
        if (!answer?.redirectUrl) return tellPaid();
        Toast.hideLoading();
        if (here.isOpen()) return;
        Toast.info(`${named(truck.driverName, truck.plateNumber)}的预付款尚未支付，请核对后再派车`);
      },
      goesOn: answer => !!answer?.redirectUrl && here.isOpen(),
      leadOn: answer => {
        if (!answer?.redirectUrl) return onPaid();
        const callBack = () => {
          ActionLocks.settle(subject);
          tellPaid();
          onPaid();
        };
        Router.push('CommonWebPage', { url: answer.redirectUrl, title: '单车结算', callBack });
      },
    };
  }

  private send(flow: DispatchInterface, prePayInfo: PrePayInfo | null) {
    const body = dispatchBody(this.form, prePayInfo);
    const send = flow.assginTurck(body);
    const [truck] = body.truckList;
    Toast.loading('请稍后···');
    return {
      truck,
      requestPromise: () => {
        this.departures.learn(this.asked);
        return send();
      },
    };
  }

  /** A truck has left. `done` deals with its form, unless that is gone or already filled in for another truck. */
  private finish(
    flow: DispatchInterface,
    truck: TruckListItem,
    dispatchCallBack: (() => void) | undefined,
    done: () => void,
  ) {
    this.departures.add(truck);
    if (flow !== this.form.dispathInterface) {
      // Who has left the form meanwhile wants to see the truck where he is.
      dispatchCallBack?.();
      Toast.info('提交成功');
    } else if (!this.holds(truck)) Toast.info(this.noteSent(truck));
    else done();
  }

  private holds({ driverId, carId }: TruckListItem) {
    const { selectDriver, selectCar } = this.form;
    return driverId === selectDriver.driverId && carId === selectCar.carId;
  }

  /** The answer came when the form was already filled in for another truck, which stays there. */
  private noteSent({ driverName, plateNumber }: TruckListItem) {
    this.form.isAdd = true;
    this.form.reload();
    return `${named(driverName, plateNumber)}已派车成功，请核对后再提交`;
  }
}
