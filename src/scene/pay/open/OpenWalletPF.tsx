import { BaseScreen } from '../../../components/frame/BaseScreen';
import { OpenWalletPFStore } from '../../../store/pay/OpenWalletPFStore';
import { CardCamera } from './CardCamera';
import { WalletForm } from './WalletForm';

export class OpenWalletPF extends BaseScreen {
  private readonly store = new OpenWalletPFStore();

  renderView() {
    return (
      <WalletForm
        title="开户"
        provider="浦发银行"
        values={this.store}
        rows={this.store.getCellList(<CardCamera callBack={this.store.setBankAccount} />)}
        action={this.store.open}
        isTested
      />
    );
  }
}
