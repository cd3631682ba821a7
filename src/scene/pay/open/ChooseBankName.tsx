import { useState } from 'react';
import { PayCenter } from '../../../api/PayCenter';
import type { BankBranch } from '../../../api/payCenter/WalletServiceProxy';
import { SelectComponent } from '../../../components/lists/SelectComponent';

/** Chooses the branch of a bank. The server searches while the user types. */
export function ChooseBankName({ chooseBack }: { chooseBack?: (branch: BankBranch) => void }) {
  const [queryKey, setQueryKey] = useState('');
  return (
    <SelectComponent<BankBranch>
      title="选择银行"
      filter={queryKey}
      changeText={setQueryKey}
      onFetch={({ skip, take }) => PayCenter.getWalletService().getOrgList(queryKey, skip, take)}
      rowKey={({ branchNo }) => branchNo}
      renderItem={({ branchName }) => branchName}
      chooseBack={chooseBack}
    />
  );
}
