import { makeAutoObservable, observableRef } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import { TROUBLE } from '../../api/Refusal';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { FilledIn } from '../../model/FilledIn';
import { publishedUnit } from '../../model/format/UnitTexts';
import type { PublishUnit } from '../../model/settings/publishUnits';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';

/** review: accept the order. over: finish it. public: open it to drivers, or close it for them. */
export type OrderAction = 'refuse' | 'review' | 'over' | 'public';
/** `sent`: the truck with the last part of the order was sent. */
export type OrderDeed = OrderAction | 'sent';

const done: Record<OrderAction, string> = {
  refuse: '拒绝订单成功',
  review: '接受订单成功',
  over: '订单已完结',
  public: '操作成功',
};

/**
 * Whether the platform lets carriers open orders to drivers, and send their own drivers. True while that is not
 * known: then a press loads it.
 */
export function getPatternSet(): [isScramble: boolean, isAssign: boolean] {
  if (!LoginStore.isPatternSetKnown) return [true, true];
  const { driverScramble, assignDriver } = LoginStore.patternSet.carrierOrderSet ?? {};
  return [!!driverScramble, !!assignDriver];
}

export const getFinishPermission = () =>
  !LoginStore.isRoleLimitKnown || !!LoginStore.roleLimit.limitPoints?.includes('CarrierOrderLimit.ToEnd');

/** The actions of a carrier on an order, and the form in their dialog. */
class CarrierOrders {
  currentOrder?: CarrierOrderRecord = undefined;
  type?: OrderAction = undefined;
  /** The reason for a refusal, or the price per unit for drivers. */
  inputText = '';
  publishQty = '';
  publishUnit: PublishUnit = { name: '' };
  agreenMent = false;
  /** The form was sent, and the request has not succeeded so far. */
  private isUnderWay = false;
  private readonly filledIn = new FilledIn();

  constructor() {
    makeAutoObservable<this, 'isUnderWay'>(
      this,
      { currentOrder: observableRef, isUnderWay: false },
      { autoBind: true },
    );
    AccountSession.onEnd(this.clearValue);
  }

  /** Opens the dialog with an empty form. After a failed request, the form keeps the user's input. */
  setCurInfo(order: CarrierOrderRecord, type: OrderAction) {
    const { id, publicMode, scramblePlanQty } = this.currentOrder ?? {};
    const isSecondTry =
      this.isUnderWay &&
      type === this.type &&
      order.id === id &&
      order.publicMode === publicMode &&
      // Otherwise only the answer was lost, and the order was closed since.
      order.scramblePlanQty === scramblePlanQty;
    this.isUnderWay = false;
    if (!isSecondTry) this.clearValue();
    this.currentOrder = order;
    this.type = type;
    if (type !== 'public') return;
    if (!isSecondTry) {
      this.inputText = String(order.publicPrice || '');
      this.publishUnit = publishedUnit(order);
    }
    // The remaining quantity is in the order's own unit.
    if (this.publishUnit.value === order.unitType && this.filledIn.isOpen('publishQty', this.publishQty))
      this.publishQty = this.filledIn.note('publishQty', String(order.residueQty || ''));
  }

  setInputText(text: string) {
    this.inputText = text;
  }
  setInputTextNum(text: string) {
    this.publishQty = text;
  }
  setAgreenMent(isTicked: boolean) {
    this.agreenMent = isTicked;
  }
  /** If the unit has changed, the user must type quantity and price again. */
  setPublishUnit(unit: PublishUnit) {
    if (unit.value !== this.publishUnit.value) {
      this.publishQty = '';
      this.inputText = '';
    }
    this.publishUnit = unit;
  }

  get isPublished() {
    return this.currentOrder?.publicMode === 'share';
  }

  /** `leadOn` opens the next page after the action. */
  onsubmit(callback?: () => void | Promise<void>, leadOn?: () => void): DealData<boolean> | undefined {
    const { type, currentOrder } = this;
    if (!type || !currentOrder) return;
    const requestPromise = this.requestFor(currentOrder.id, type);
    this.isUnderWay = true;
    Toast.loading('请稍后···');
    return {
      requestPromise,
      dealResponse: isDone => {
        if (!isDone) return Toast.fail(TROUBLE);
        if (currentOrder === this.currentOrder) this.isUnderWay = false;
        Toast.info(done[type]);
        return callback?.();
      },
      leadOn(isDone) {
        if (isDone) leadOn?.();
      },
    };
  }

  /** The first error in the dialog. */
  faultOf() {
    const { type, currentOrder, agreenMent, inputText, isPublished } = this;
    if (type === 'review' && currentOrder?.agreementStatus === 'used' && !agreenMent)
      return '请同意货物委托合同';
    if (type === 'public' && !isPublished && !inputText) return '请输入正确的单价';
  }

  /** Keeps the present values, because the dialog may be opened for another order before the request is sent. */
  private requestFor(id: string, type: OrderAction) {
    const { inputText, publishQty, publishUnit } = this;
    const reviews = BillReview.getBillReviewService();
    const scrambles = BillReview.getScrambleService();
    if (type === 'refuse') return () => reviews.disallowCarrierOrder({ refusedCause: inputText, billId: id });
    if (type === 'review') return () => reviews.acceptCarrierOrder({ billId: id });
    if (type === 'over')
      return () => BillReview.getCarrierOrderService().updateStatusToEnd({ carrierOrderId: id });
    if (this.isPublished) return () => scrambles.closeScramble({ billId: id, billType: 'carrierOrder' });
    return () =>
      scrambles.carrierOrderToScramble({
        carrierOrderId: id,
        price: Number(inputText),
        planQty: Number(publishQty),
        publishUnitType: publishUnit.value ?? 'none',
      });
  }

  clearValue() {
    this.currentOrder = undefined;
    this.type = undefined;
    this.inputText = '';
    this.publishQty = '';
    this.publishUnit = { name: '' };
    this.agreenMent = false;
    this.isUnderWay = false;
  }
}

export const CarrierOrderStore = new CarrierOrders();
