import { createRef } from 'react';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { SectionTitle } from '../../../components/order/SectionTitle';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { type CallType, DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchBody } from '../../../store/carrier/dispatchBody';
import { PrePayStore } from '../../../store/carrier/PrePayStore';
import { choosePayMode } from '../choosePayMode';
import { PayBottomBar } from '../PayBottomBar';
import { PlatformPayTick } from '../PlatformPayTick';
import { askPayPassword } from '../password/askPayPassword';

interface Props {
  callType: CallType;
  dispatchCallBack?: () => void;
  /** True: afterwards the dispatch form is shown again, for the next truck. */
  isPop?: boolean;
}

const OFFLINE = 2;

/** Pays a part of the driver's freight before he starts. The request for this payment also sends the truck. */
export class PrePay extends BaseScreen<Props> {
  private rows = createRef<CommonRow<typeof PrePayStore>>();

  fetchData() {
    PrePayStore.init(this.choosePayMode);
  }

  clearData() {
    PrePayStore.clearData();
  }

  private choosePayMode = () =>
    choosePayMode('付款方式', this.showModal, PrePayStore.paymentMode, PrePayStore.setPaymentMode);

  private mayPay = () => {
    const { payName, payType, isCheckAgree, checkParam } = PrePayStore;
    if (!LogisticsSettingStore.paymentMethod.includes(payName)) {
      Toast.info('系统未开启此支付方式!');
      return false;
    }
    return checkParam() && (isCheckAgree || payType === OFFLINE || askPayPassword());
  };

  private pay = () =>
    DispathStore.payActionHandler(PrePayStore.getPayInfo(), this.props.dispatchCallBack, this.goOn);

  private goOn = () => {
    if (this.props.isPop) return Router.pop();
    if (this.props.callType === 2) return Router.popTo('CarrierTabs', { Status: 'running' });
    Router.reset('MainScreen', { selectedTab: GetUserAppLimitStore.SourceOrderIndexForShipper ? 0 : 1 });
  };

  renderView() {
    const { payType, canAskPlatform, isCheckAgree, toggleAgree, getCellData } = PrePayStore;
    const isOffline = payType === OFFLINE;
    return (
      <>
        <NavigationBar title="支付" />
        <FormScroll>
          <SectionTitle title={isOffline ? '付款方式' : '支付账户'} />
          <CommonRow ref={this.rows} array={getCellData()} values={PrePayStore} />
          {canAskPlatform && <PlatformPayTick isChecked={isCheckAgree} onPress={toggleAgree} />}
        </FormScroll>
        <PayBottomBar
          price={NumberFormatRules.formatMoneyNumber(DispathStore.preMoney)}
          text={isOffline ? '确定' : '支付'}
          subject={DispathStore.subject}
          form={this.rows}
          input={() => dispatchBody(DispathStore, PrePayStore.getPayInfo())}
          once={DispathStore.once}
          defaults={PrePayStore.defaults}
          isCanRequest={this.mayPay}
          seen={DispathStore.seen}
          action={this.pay}
        />
      </>
    );
  }
}
