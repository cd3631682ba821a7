import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { Component, createRef } from 'react';
import { PayCenter } from '../../../api/PayCenter';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { PopupModal } from '../../../components/dialogs/ModalSet';
import { Screen } from '../../../platform/Screen';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { AddCardRow } from './AddCardRow';
import { BankCardRow } from './BankCardRow';

interface Props {
  /** The chosen card. */
  curItem: BankCard;
  onClickBank: (card: BankCard) => void;
}

export class BankCardChooserModal extends Component<Props> {
  private sheet = createRef<PopupModal>();

  showBankModal = () => {
    const { curItem, onClickBank } = this.props;
    const choose = (card: BankCard) => {
      this.closeModal();
      onClickBank(card);
    };
    this.sheet.current?.showModal({
      title: '选择银行卡',
      height: Screen.height * 0.6,
      content: (
        <>
          <CommonList<BankCard>
            onFetch={({ skip, take }) => PayCenter.getWalletService().getBankCardList(undefined, skip, take)}
            renderItem={card =>
              card.name === '添加银行卡' ? (
                <AddCardRow onAdded={this.closeModal} />
              ) : (
                <BankCardRow
                  item={card}
                  iconType={card.cardNumber === curItem.cardNumber ? 'gou' : 'none'}
                  onClickBank={() => choose(card)}
                />
              )
            }
          />
          {PayCenterRouter.isBindBank() && <AddCardRow onAdded={this.closeModal} />}
        </>
      ),
    });
  };

  private closeModal = () => this.sheet.current?.hideModal();

  render() {
    return <PopupModal ref={this.sheet} />;
  }
}
