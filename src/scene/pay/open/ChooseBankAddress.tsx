import { PayCenter } from '../../../api/PayCenter';
import type { BankProvince } from '../../../api/payCenter/WalletServiceProxy';
import { SelectComponent } from '../../../components/lists/SelectComponent';

export const ChooseBankAddress = ({ chooseBack }: { chooseBack?: (province: BankProvince) => void }) => (
  <SelectComponent<BankProvince>
    title="选择地区"
    isShowSearch={false}
    pagination={false}
    onFetch={async () => ({ items: await PayCenter.getWalletService().getProvCodeList() })}
    rowKey={({ provCode }) => provCode}
    renderItem={({ provName }) => provName}
    chooseBack={chooseBack}
  />
);
