import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { PayType } from '../../api/bill/BankCardServiceProxy';
import { PayCenter } from '../../api/PayCenter';
import { tellFailure } from '../../api/tellFailure';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import type { SettleAccountPayWayEnum } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';

/** The ways of paying a freight, by the text on the screen. */
export const payWays: Record<string, SettleAccountPayWayEnum> = {
  余额支付: 'balance',
  银行卡支付: 'bankcard',
  电子油卡支付: 'oilcard',
  线下支付: 'offonline',
};

export const NO_OIL_CARD = '您还未开通油卡功能，请开卡后使用';

/** The driver has no oil card: asks whether to open one. */
export const oilCardOffer = (open: () => Promise<void>): ModalConfig => ({
  type: 'confirm',
  content: '当前司机未开通油卡功能，是否开通油卡功能？',
  onSubmit: open,
});

/** Used by both payments of a freight: the prepayment before a truck leaves, and the settlement after. */
class ConsignmentPay {
  /** A key of `payWays`. Empty while no payment form is open. */
  payType = '';
  /** The ways of an offline payment, such as cash. */
  offlineTypes: PayType[] = [];
  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
    AccountSession.onEnd(() => {
      this.setPayType('');
      this.loads.forget();
      this.offlineTypes = [];
    });
  }

  setPayType(payType: string) {
    this.payType = payType;
  }

  getOfflineTypes() {
    const types = this.loads.take(BillReview.getBankCardService().getPayTypes(), types => {
      if (types?.length) this.offlineTypes = types;
    });
    return types.finally(Toast.loading('加载中...'));
  }

  createDriverOilCard(driverId: string, belong: string, onDone?: () => void) {
    const data: DealData = {
      requestPromise() {
        Toast.loading('正在开卡中，请稍候…');
        return BillReview.getOilCardService().createDriverOilCard({ driverId, belong });
      },
      lookUp: () => PayCenter.getWalletService().getWalletInfo(driverId, 'oilcard', belong, 'driverSettle'),
      dealResponse() {
        Toast.success('开卡成功!');
        onDone?.();
      },
    };
    return ActionLocks.send(`oilCard/${driverId}`, data, { onLateFailure: tellFailure });
  }
}

export const ConsignmentPayStore = new ConsignmentPay();
