import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { BankTransfer } from '../../../store/pay/BankTransfer';
import { PayStore } from '../../../store/pay/PayStore';
import { withdrawal } from '../../../store/pay/withdrawal';
import { TransferPage } from './TransferPage';

export class BalanceCash extends BaseScreen<{ bankData: BankCard[] }> {
  private readonly transfer = new BankTransfer(withdrawal, this.props.bankData);

  fetchData() {
    PayStore.getBalance();
  }

  renderView() {
    const { drowMoney } = PayStore;
    const { money, fault, setMoney } = this.transfer;
    const available = drowMoney === undefined ? '' : `可提现余额${drowMoney}元`;
    return (
      <TransferPage
        transfer={this.transfer}
        title="余额提现"
        name="提现金额"
        placeholder={available || '请输入提现金额'}
        buttonText="立即提现"
      >
        <FollowChanges renew={PayStore.getBalance} />
        <View style={styles.row}>
          <Text style={[styles.tip, !!fault && styles.fault]}>{fault || (!money && available)}</Text>
          {drowMoney !== undefined && (
            <OnceTouch style={styles.all} onPress={() => setMoney(String(drowMoney))}>
              <Text style={styles.allText}>全部提现</Text>
            </OnceTouch>
          )}
        </View>
      </TransferPage>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderTopWidth: 1,
    borderColor: color.row_line,
  },
  tip: { flex: 1, color: color.text_four_auxiliary_color, fontSize: 13 },
  fault: { color: color.warn_color },
  all: { height: 44, justifyContent: 'center', marginRight: -16, paddingHorizontal: 16 },
  allText: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
});
