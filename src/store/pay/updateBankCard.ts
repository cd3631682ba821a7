import { PayCenter } from '../../api/PayCenter';
import type { BankCard, UpdateBankCardInput } from '../../api/payCenter/WalletServiceProxy';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { Events } from '../../platform/Events';
import { Toast } from '../../platform/Toast';
import { PayStore } from './PayStore';

/** Corrects a bound bank card. `updateBank` then goes back to the list of cards. */
export const updateBankCard = (input: UpdateBankCardInput, updateBank?: () => void): DealData => ({
  requestPromise: () => PayCenter.getWalletService().updateBankCard(input),
  dealResponse() {
    PayStore.getHasWallet();
    Events.emit('bankList');
    Toast.show('修改成功！');
  },
  leadOn: updateBank,
});

/** The fields of a card that can be corrected. */
const termsOf = (card?: BankCard) =>
  card && [
    card.bankName,
    card.cardNumber,
    card.bankPhone,
    card.openedBankNodeCode,
    card.holderName,
    card.certificateNo,
    card.provCode,
    card.bankCode,
  ];

/** The card as the form opened with it. It may have changed since, by a colleague or by an earlier try of the user. */
export const seenCard = (card: BankCard, isDoubtful: boolean): Seen<ReturnType<typeof termsOf>> => ({
  record: termsOf(card),
  async read() {
    const { items } = await PayCenter.getWalletService().getBankCardList(undefined, 0, 1000);
    return termsOf(items.find(({ id }) => id === card.id));
  },
  follow: now => ({
    content: now
      ? `该银行卡资料已有变动${isDoubtful ? '（可能是您上一次的修改）' : ''}，是否以本页内容为准？`
      : '该银行卡已解绑，是否继续？',
  }),
});
