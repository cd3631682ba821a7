import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { createRef } from 'react';
import type { WaitPayConsignment } from '../../../api/bill/SettleAccountServiceProxy';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import {
  priceText,
  showPriceUnitText,
  showUnitNameText,
  whole,
  withUnit,
} from '../../../model/format/UnitTexts';
import { Toast } from '../../../platform/Toast';
import { balanceTypes, ConsignmentPayForm } from '../../../store/pay/ConsignmentPayForm';
import { oilCardOffer } from '../../../store/pay/ConsignmentPayStore';
import { consignmentPayRows } from '../../../store/pay/consignmentPayRows';
import { isPlatformSharing } from '../../../store/pay/isPlatformSharing';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { choosePayMode } from '../choosePayMode';
import { OptionChips } from '../OptionChips';
import { PayBottomBar } from '../PayBottomBar';
import { PlatformPayTick } from '../PlatformPayTick';
import { askPayPassword } from '../password/askPayPassword';
import { TaxChoice } from './TaxChoice';

interface Props {
  itemData: WaitPayConsignment;
  update?: (now?: 'paid' | 'paying') => void;
}

/** Pays the driver of a waybill, in whole or in part. */
export class AccountAdjustment extends BaseScreen<Props> {
  private rows = createRef<CommonRow<ConsignmentPayForm>>();
  private form = new ConsignmentPayForm(
    this.props.itemData,
    open => this.showModal(oilCardOffer(open)),
    this.props.update,
  );

  fetchData() {
    this.form.load();
  }

  clearData() {
    this.form.leave();
  }

  private choosePayMode = () =>
    choosePayMode('选择付款方式', this.showModal, this.form.payMode, this.form.setPayMode);

  /** A payment from the user's own account needs a pay password, except at some wallet channels. */
  private mayPay = async () => {
    const { isCheckAgree, payType, itemData } = this.form;
    if (!this.form.checkParame()) return false;
    if (isCheckAgree || payType === '线下支付') return true;
    if (!PayCenterRouter.isChannelKnown) await PayCenterRouter.catView();
    if (this.form.isLeft) return false;
    if (!PayCenterRouter.isChannelKnown) {
      Toast.info('暂时无法确认支付渠道，请稍后再试');
      return false;
    }
    const isFree = !PayCenterRouter.isCheckPassword() && !isPlatformSharing();
    return isFree || askPayPassword(itemData.belong);
  };

  private renderLoad() {
    const { itemData, balanceType, setBalanceType } = this.form;
    const { transportPrice, realLossRate, realLossWeight } = itemData;
    const unit = showUnitNameText(itemData, itemData.unitType_Text);
    const weighed = itemData.unitType === 'cube' ? '吨' : unit;
    return (
      <>
        <InfoBlock title="运单信息">
          <TagRow
            style={styles.tags}
            items={[
              itemData.goodsName,
              withUnit(itemData.transportPriceType === 'vehicle' ? 1 : itemData.showSign_Amount, unit),
              priceText(transportPrice, showPriceUnitText(itemData, itemData.transportPriceType_Text)),
              [whole`损耗${realLossRate}‰`, whole`(${realLossWeight}吨)`].filter(Boolean).join(' '),
            ]}
          />
        </InfoBlock>
        <InfoBlock title="计费方式">
          <OptionChips
            items={[
              `装车 ${withUnit(itemData.showTruck_Amount, ` ${weighed}`)}`,
              `卸车 ${withUnit(itemData.showSign_Amount, ` ${weighed}`)}`,
              '一口价',
            ]}
            selectIndex={balanceTypes.indexOf(balanceType)}
            changeTab={(_, index) => setBalanceType(balanceTypes[index])}
            paymentStyle={styles.chips}
          />
        </InfoBlock>
      </>
    );
  }

  renderView() {
    const { form } = this;
    const { payType, isCheckAgree, toggleAgree, sumNumber, describe, subject } = form;
    const canAskPlatform = payType === '余额支付' || payType === '银行卡支付';
    return (
      <>
        <NavigationBar title="调账" />
        <FollowChanges renew={form.renewAccounts} />
        <FormScroll>
          {this.renderLoad()}
          <InfoBlock title="费用核算">{null}</InfoBlock>
          <CommonRow<ConsignmentPayForm>
            ref={this.rows}
            values={form}
            array={[
              { rowType: 'none', label: '是否含服务费', endView: <TaxChoice form={form} /> },
              ...consignmentPayRows(form, this.choosePayMode),
            ]}
          />
          {canAskPlatform && <PlatformPayTick isChecked={isCheckAgree} onPress={toggleAgree} />}
        </FormScroll>
        <PayBottomBar
          price={sumNumber}
          describe={describe}
          subject={subject}
          form={this.rows}
          input={form.getParame}
          once={form.once}
          defaults={form.defaults}
          isCanRequest={this.mayPay}
          seen={form.seen}
          action={form.pay}
        />
      </>
    );
  }
}

const styles = Styles.create({
  tags: { marginVertical: 4 },
  // The chips have their own margins.
  chips: { marginHorizontal: -16 },
});
