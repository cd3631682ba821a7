import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { OpenWalletZXStore } from '../../../store/pay/OpenWalletZXStore';
import { CardCamera } from './CardCamera';
import { WalletForm } from './WalletForm';

/** Set if the form corrects a bank card. Otherwise the form opens a wallet. */
export interface CardToEdit {
  editBank?: boolean;
  bankData?: BankCard;
  updateBank?: () => void;
}

export class OpenWalletZX extends BaseScreen<CardToEdit> {
  private readonly store = new OpenWalletZXStore(this.props.bankData, this.props.updateBank);

  renderView() {
    return (
      <WalletForm
        title={this.props.editBank ? '修改' : '绑卡'}
        provider="中信银行"
        values={this.store}
        rows={this.store.getCellList(<CardCamera callBack={this.store.setBankAccount} />)}
        action={this.store.submitData}
        card={this.props.bankData}
      />
    );
  }
}
