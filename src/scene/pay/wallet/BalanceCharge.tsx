import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { DividerLine } from '../../../components/DividerLine';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { BankTransfer } from '../../../store/pay/BankTransfer';
import { recharge } from '../../../store/pay/recharge';
import { TransferPage } from './TransferPage';

export class BalanceCharge extends BaseScreen<{ bankData: BankCard[] }> {
  private readonly transfer = new BankTransfer(recharge, this.props.bankData);

  renderView() {
    const { fault } = this.transfer;
    return (
      <TransferPage
        transfer={this.transfer}
        title="余额充值"
        name="充值金额"
        placeholder="请输入充值金额"
        buttonText="下一步"
      >
        <DividerLine />
        {!!fault && <Text style={styles.fault}>{fault}</Text>}
      </TransferPage>
    );
  }
}

const styles = Styles.create({
  fault: { paddingVertical: 12, color: ThemeColors.color.warn_color, fontSize: 13 },
});
