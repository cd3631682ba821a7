import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { OpenWalletNXStore } from '../../../store/pay/OpenWalletNXStore';
import { CardCamera } from './CardCamera';
import type { CardToEdit } from './OpenWalletZX';
import { WalletForm } from './WalletForm';

export class OpenWalletNX extends BaseScreen<CardToEdit> {
  private readonly store = new OpenWalletNXStore(this.props.bankData, this.props.updateBank);

  private readonly camera = <CardCamera callBack={this.store.setBankAccount} />;
  private readonly chooser = (
    <OnceTouch accessibilityLabel="选择开户支行" style={styles.link} onPress={this.store.toBankList}>
      <Text style={styles.linkText}>请选择 {'>'}</Text>
    </OnceTouch>
  );

  renderView() {
    return (
      <WalletForm
        title={this.props.editBank ? '修改' : '绑卡'}
        provider="农业银行"
        values={this.store}
        rows={this.store.getCellList(this.camera, this.chooser)}
        action={this.store.submitData}
        card={this.props.bankData}
      />
    );
  }
}

const styles = Styles.create({
  link: { height: 46, justifyContent: 'center', paddingRight: 16 },
  linkText: { color: ThemeColors.color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
