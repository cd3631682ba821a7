import type { DispatchAnswer, PrePayInfo, TruckListItem } from '../../api/bill/Dispatch';
import { untold } from '../../api/Refusal';
import { ActionLocks } from '../../components/buttons/ActionLocks';
import type { DealData } from '../../components/buttons/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import type { DispatchInterface } from './DispatchInterface';
import { dispatchBody } from './dispatchBody';
import type { DispatchForm } from './dispatchForm';
import { SentTrucks } from './SentTrucks';

const scenes = { 1: 'ShiperDispatch', 2: 'Dispatch', 3: 'ExceptionDispatch' } as const;

/** 1 goods source, 2 carrier order, 3 a load whose truck is in trouble. */
export type CallType = keyof typeof scenes;

/** The form as long as it is open, with what an answer does to it. */
interface OpenForm extends DispatchForm {
  readonly dispathInterface?: DispatchInterface;
  readonly subject: string;
  reload(): void;
  submitActionHandlerCB(): void;
  submitActionHandlerAgainCB(): void;
}

/**
 * Sends the truck of the form. By the time an answer comes, the form may be gone or filled in for another truck; and
 * when none comes, the truck is looked for before it is sent again.
 */
export class DispatchSending {
  private readonly sentTrucks = new SentTrucks();

  constructor(private readonly form: OpenForm) {}

  /** `isPop` keeps the form open for the next truck. */
  submit(
    flow: DispatchInterface,
    callType: CallType,
    dispatchCallBack: (() => void) | undefined,
    isPop: boolean,
  ): DealData<DispatchAnswer> {
    const dispatch = this.send(flow, null);
    return {
      ...dispatch,
      dealResponse: () =>
        this.finish(flow, dispatch.truck, dispatchCallBack, () => {
          // A late answer may find the user choosing the next driver.
          if (isPop || Router.currentScene !== scenes[callType]) this.form.submitActionHandlerAgainCB();
          else this.form.submitActionHandlerCB();
        }),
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
    const dispatch = this.send(flow, prePayInfo);
    const payOk = () =>
      this.finish(flow, dispatch.truck, dispatchCallBack, () => {
        this.form.submitActionHandlerAgainCB();
        Toast.success('支付成功');
        onPaid();
      });
    return {
      ...dispatch,
      dealResponse: answer => {
        if (!answer?.redirectUrl) return payOk();
        Toast.hideLoading();
        ActionLocks.doubt(subject);
        Router.push('CommonWebPage', { url: answer.redirectUrl, title: '单车结算', callBack: payOk });
      },
    };
  }

  private send(flow: DispatchInterface, prePayInfo: PrePayInfo | null) {
    const body = dispatchBody(this.form, prePayInfo);
    const send = flow.assginTurck(body);
    const order = this.form.dataSource;
    const [truck] = body.truckList;
    Toast.loading('请稍后···');
    return {
      truck,
      requestPromise: () => {
        this.sentTrucks.note(body.id, { truck, order, flow });
        return send();
      },
      lookUp: flow.getWaybills && (() => this.findSent(body.id, flow)),
    };
  }

  /** A truck has left. `done` deals with its form, unless that is gone or already filled in for another truck. */
  private finish(
    flow: DispatchInterface,
    truck: TruckListItem,
    dispatchCallBack: (() => void) | undefined,
    done: () => void,
  ) {
    if (flow !== this.form.dispathInterface) {
      // Who has left the form meanwhile wants to see the truck where he is.
      dispatchCallBack?.();
      Toast.info('提交成功');
    } else if (!this.holds(truck)) Toast.info(this.noteSent(truck));
    else done();
  }

  /** A truck that has left though no answer came is the answer, unless the form is filled in for another one. */
  private async findSent(orderId: string, flow: DispatchInterface): Promise<DispatchAnswer | undefined> {
    const sent = await this.sentTrucks.find(orderId, flow);
    if (!sent) return;
    if (flow === sent.flow && this.holds(sent.truck)) return {};
    throw untold(this.noteSent(sent.truck));
  }

  private holds({ driverId, carId }: TruckListItem) {
    const { selectDriver, selectCar } = this.form;
    return driverId === selectDriver.driverId && carId === selectCar.carId;
  }

  /** The answer came when the form was already filled in for another truck, which stays there. */
  private noteSent({ driverName, plateNumber }: TruckListItem) {
    this.form.isAdd = true;
    this.form.reload();
    return `${driverName}（${plateNumber}）已派车成功，请核对后再提交`;
  }

  clear() {
    this.sentTrucks.clear();
  }
}
