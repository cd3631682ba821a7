import { BaseScreen } from '../../../components/frame/BaseScreen';
import { OpenWalletWSStore } from '../../../store/pay/OpenWalletWSStore';
import { WalletForm } from './WalletForm';

interface Props {
  /** The wallet for the bank account, if the enterprise has several. */
  belong?: string;
  onRefresh?: () => void;
}

export class OpenWalletWS extends BaseScreen<Props> {
  private readonly store = new OpenWalletWSStore(this.props.belong, this.props.onRefresh);

  renderView() {
    return (
      <WalletForm
        title="绑定银行卡"
        buttonText="确认"
        provider="浙江网商银行"
        values={this.store}
        rows={this.store.getCellList()}
        action={this.store.open}
        belong={this.props.belong}
      />
    );
  }
}
