import { View } from 'react-native';
import type { WaitPayConsignment } from '../../../api/bill/SettleAccountServiceProxy';
import { STILL_RUNNING } from '../../../api/Refusal';
import { CardButton } from '../../../components/buttons/CardButton';
import { pressFor } from '../../../components/frame/pressFor';
import { CardButtons } from '../../../components/order/CardButtons';
import { WaybillCard } from '../../../components/order/WaybillCard';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { difference } from '../../../model/format/arithmetic';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { paidOf } from '../../../store/pay/freightCalculators';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';
import { readFreight, stateOfFreight } from '../../../store/pay/readFreight';
import { NO_TAX_RATE, TaxStore } from '../../../store/pay/TaxStore';

interface Props {
  item: WaitPayConsignment;
  /** If a part is left to pay, `now` is undefined. */
  update: (now?: 'paid' | 'paying') => void;
}

/** Opens the payment form, which needs the settings of the service fee and its rate for this shipper. */
async function openPayment({ item, update }: Props) {
  if (!item.belong) return Toast.info('该运费未注明运营机构，请联系客服处理');
  // The user may have left a payment that is still running. Its form would offer the whole freight again.
  const subject = `pay/${item.feeId}`;
  if (ActionLocks.isLocked(subject) || ActionLocks.isOverdue(subject)) return Toast.info(STILL_RUNNING);
  // An earlier press must not open its form: the newer rate would change that too.
  const mayOpen = pressFor(item.feeId);
  const [isKnown, itemData] = await Promise.all([
    TaxStore.getTaxRateByPlatform(item.belong, item.shipperId),
    // After the last payment, the list may not be refreshed yet.
    readFreight(item).catch(() => item),
    TaxStore.taxStoreSuccess() || TaxStore.refreshTaxSetting(),
  ]).finally(Toast.loading('加载中···'));
  if (!isKnown || !mayOpen()) return;
  if (!TaxStore.taxStoreSuccess()) return Toast.info('获取配置中，请刷新重试!');
  if (!itemData.canPay) {
    update('paying');
    return Toast.info(stateOfFreight(itemData));
  }
  // The price contains the service fee. Without its rate, the driver's money cannot be calculated.
  const needsRate = item.isDirectAssign && item.taxValueMode === 'haveTax';
  if (needsRate && TaxStore.taxRateByPlatform < 0) Toast.info(NO_TAX_RATE);
  else Router.push('AccountAdjustment', { itemData, update });
}

/** A waybill with the driver's unpaid freight. */
export function SettlementItem({ item, update }: Props) {
  const { consignmentId, realFee, taxValueMode, taxMoney, canPay } = item;
  return (
    <>
      <WaybillCard
        item={PayCardBuilder.handleDriverSttleData(item)}
        callBack={() => Router.push('WayBillDetail', { consignmentId })}
      />
      <View style={styles.due}>
        {realFee !== undefined && (
          <>
            <Text style={styles.label}>应付：</Text>
            <Text style={styles.sum}>
              ￥{NumberFormatRules.formatMoneyNumber(difference(realFee, paidOf(item)))}
            </Text>
          </>
        )}
        {taxValueMode === 'haveTax' && <Text style={styles.fee}>(含服务费{taxMoney})</Text>}
      </View>
      <CardButtons>
        {canPay && <CardButton text="支付" type="main" onClick={() => openPayment({ item, update })} />}
      </CardButtons>
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  due: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingBottom: 12,
    backgroundColor: 'white',
  },
  label: { color: color.text_routine_color, fontSize: 13 },
  sum: { color: color.main_color, fontSize: 17, fontWeight: 'bold' },
  fee: { color: color.card_color_unit, fontSize: 13 },
});
