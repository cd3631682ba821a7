import { Image, ScrollView, View } from 'react-native';
import { PayCenter } from '../../../api/PayCenter';
import type { RechargeResult } from '../../../api/payCenter/WalletServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { PayImages } from '../PayImages';

export class RechargeDetail extends BaseScreen<{ title: string; id: string }> {
  private readonly recharge = new PageRecord(() =>
    PayCenter.getWalletService().getRechargeResult(this.props.id),
  );

  fetchData() {
    this.recharge.load();
  }

  private renderRecharge = (answer: RechargeResult) => (
    <ScrollView>
      <View style={styles.head}>
        <Image source={PayImages.balance_recharge} style={styles.picture} />
        <Text style={styles.kind}>充值</Text>
        <Text style={styles.money}>{answer.rechargeMoney}</Text>
      </View>
      <InfoGrid
        isHideHeader
        source={[
          { title: '服务费', value: answer.serviceFee },
          { title: '当前状态', value: answer.transactionStatus_Text },
          { title: '创建时间', value: answer.createTime },
          {
            title: '充值账户',
            value: `${answer.bankName ?? ''}${answer.lastNo ? `(${answer.lastNo})` : ''}`,
          },
          { title: '交易单号', value: answer.outTradeNo },
          { title: '剩余零钱', value: answer.balance },
          { title: '备注', value: answer.remark },
        ]}
      />
    </ScrollView>
  );

  renderView() {
    return (
      <View style={styles.scene}>
        <NavigationBar title={this.props.title} />
        <RecordPage isFollowing record={this.recharge}>
          {this.renderRecharge}
        </RecordPage>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.white_color },
  head: {
    alignItems: 'center',
    marginBottom: 8,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderColor: color.bg_line_color,
  },
  picture: { width: 48, height: 48 },
  kind: { marginTop: 12, color: color.text_second_auxiliary_color, fontSize: 13 },
  money: { marginTop: 4, color: color.text_routine_color, fontSize: 32, fontWeight: 'bold' },
});
