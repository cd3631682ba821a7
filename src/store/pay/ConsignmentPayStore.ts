import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import { AccountSession } from '../../model/AccountSession';
import { Toast } from '../../platform/Toast';

/** The payment of a driver's freight. */
class ConsignmentPay {
  /** The chosen way of paying, as it is shown; empty while nothing is being paid. */
  payType = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    AccountSession.onEnd(() => this.setPayType(''));
  }

  setPayType(payType: string) {
    this.payType = payType;
  }

  async createDriverOilCard(driverId: string, belong: string) {
    Toast.loading('正在开卡中，请稍候…');
    await BillReview.getOilCardService().createDriverOilCard({ driverId, belong });
    Toast.success('开卡成功!');
  }
}

export const ConsignmentPayStore = new ConsignmentPay();
