import { PayCenter } from '../../api/PayCenter';
import type { UpdateBankCardInput } from '../../api/payCenter/WalletServiceProxy';
import type { DealData } from '../../components/buttons/DealData';
import { Toast } from '../../platform/Toast';
import { PayStore } from './PayStore';

/** Corrects a bound card. `updateBank` follows it where it is shown. */
export const updateBankCard = (input: UpdateBankCardInput, updateBank?: () => void): DealData => ({
  requestPromise: () => PayCenter.getWalletService().updateBankCard(input),
  dealResponse() {
    PayStore.getHasWallet();
    Toast.show('修改成功！');
    updateBank?.();
  },
});
