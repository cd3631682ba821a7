import { makeAutoObservable } from 'mobx';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Validator } from '../../model/checks/Validator';
import { Encrypt } from '../../model/Encrypt';
import { AuthStore } from '../auth/AuthStore';
import { confirmPasswordRow, payPasswordRow, textRow } from './openingRows';
import { PayStore } from './PayStore';

/** The form that binds a bank account to a wallet at 网商. An enterprise can have several wallets there. */
export class OpenWalletWSStore {
  companyName = AuthStore.authData?.enterpriseDetail.name ?? '';
  corporateAccount = '';
  openBranchName = '';
  bankNumber = '';
  payPassword = '';
  confirmPayPassword = '';

  /** `onRefresh` refreshes the list of wallets. */
  constructor(
    private readonly belong?: string,
    private readonly onRefresh?: () => void,
  ) {
    makeAutoObservable<this, 'belong' | 'onRefresh'>(
      this,
      { belong: false, onRefresh: false },
      { autoBind: true },
    );
  }

  getCellList(): RowConfig<OpenWalletWSStore>[] {
    const { bankCardNumberNoTip } = Validator;
    return [
      {
        ...textRow,
        label: '企业名称',
        name: 'companyName',
        serverName: 'customerName',
        multiline: true,
        isChineseInput: true,
      },
      {
        ...textRow,
        label: '对公账号',
        name: 'corporateAccount',
        serverName: 'bankAccount',
        keyboardType: 'number-pad',
        maxLength: 30,
        submitReg: bankCardNumberNoTip,
        submitTip: '对公账号输入错误',
      },
      {
        ...textRow,
        label: '开户支行名',
        name: 'openBranchName',
        serverName: 'bankName',
        multiline: true,
        isChineseInput: true,
      },
      {
        ...textRow,
        label: '开户联行号',
        name: 'bankNumber',
        serverName: 'pufaHouseBankCode',
        keyboardType: 'number-pad',
        maxLength: 30,
      },
      { ...payPasswordRow, name: 'payPassword' },
      {
        ...confirmPasswordRow,
        name: 'confirmPayPassword',
        submitReg: value => value === this.payPassword,
      },
    ];
  }

  open() {
    const { belong, companyName, corporateAccount, openBranchName, bankNumber, payPassword } = this;
    return PayStore.openWallet(
      {
        bankAccount: corporateAccount,
        payPassword: Encrypt(payPassword),
        bankName: openBranchName,
        pufaHouseBankCode: bankNumber,
        customerName: companyName,
        bankTypes: '其他银行',
        belong,
      },
      '绑卡成功',
      this.onRefresh,
    );
  }
}
