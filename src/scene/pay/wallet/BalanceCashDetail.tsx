import { Image, ScrollView, View } from 'react-native';
import { getImageUrl, ImageFileType } from '../../../api/Files';
import { PayCenter } from '../../../api/PayCenter';
import type { WithdrawResult } from '../../../api/payCenter/WalletServiceProxy';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { returnToWallet } from './returnToWallet';
import { WithdrawProgressSteps } from './WithdrawProgressSteps';

interface Props {
  orderNumber: string;
  /** True: the user has just made this withdrawal. */
  fromCash?: boolean;
  notice?: string;
}

const { formatMoneyNumber: money } = NumberFormatRules;

/** A withdrawal and its progress at the bank. */
export class BalanceCashDetail extends BaseScreen<Props> {
  private readonly withdrawal = new PageRecord(() =>
    PayCenter.getWalletService().getWithdrawResult(this.props.orderNumber),
  );

  fetchData() {
    this.withdrawal.load();
  }

  private renderWithdrawal = (answer: WithdrawResult) => (
    <ScrollView>
      <View style={styles.head}>
        <View style={styles.bank}>
          <Image source={{ uri: getImageUrl(ImageFileType.Bank, answer.icon) }} style={styles.icon} />
          <Text style={styles.name}>{answer.bankName || '银行'}</Text>
        </View>
        <Text style={styles.money}>{money(answer.withdrawMoney ?? 0)}</Text>
        <WithdrawProgressSteps step={answer.transactionStatus || '处理中'} />
      </View>
      <InfoGrid
        isHideHeader
        source={[
          { title: '创建时间', value: DateUtil.serviceTimeConvertNormalTime(answer.createTime) },
          { title: '订单编号', value: answer.outTradeNo || '订单号(0000)' },
          { title: '服务费', value: money(answer.serviceFee ?? 0) },
          { title: '剩余零钱', value: money(answer.balance ?? 0) },
          { title: '备注', value: answer.remark },
        ]}
      />
      {this.props.fromCash && (
        <RoundMainButton text="完成" buttonStyle={styles.button} onClick={returnToWallet} />
      )}
    </ScrollView>
  );

  renderView() {
    const { notice } = this.props;
    return (
      <>
        <NavigationBar title="提现详情" />
        <NoticeBar yellowBackgroundText={notice} />
        <RecordPage isFollowing record={this.withdrawal}>
          {this.renderWithdrawal}
        </RecordPage>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  head: {
    alignItems: 'center',
    marginVertical: 8,
    padding: 16,
    paddingTop: 24,
    backgroundColor: color.white_color,
  },
  bank: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  icon: { width: 24, height: 24 },
  name: { flexShrink: 1, textAlign: 'center', color: color.text_routine_color, fontSize: 15 },
  money: { marginTop: 12, color: color.text_routine_color, fontSize: 32, fontWeight: 'bold' },
  button: { marginVertical: 22 },
});
