import { makeAutoObservable } from 'mobx';
import type { ReactNode } from 'react';
import type { BankBranch, BankCard, BankProvince } from '../../api/payCenter/WalletServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Validator } from '../../model/checks/Validator';
import { FilledIn } from '../../model/FilledIn';
import { Router } from '../../platform/Router';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from '../auth/AuthStore';
import { idCardRow, textRow } from './openingRows';
import { PayStore } from './PayStore';
import { updateBankCard } from './updateBankCard';

/** The form that opens a wallet at 农业银行, or corrects its bank card. */
export class OpenWalletNXStore {
  certificateNo: string;
  idName: string;
  bankAccount: string;
  /** The province of the bank. */
  bankAddress: string;
  bankAddressCode: string;
  /** The branch of the bank. */
  bankName: string;
  bankCode: string;
  private readonly filledIn = new FilledIn();

  constructor(
    private readonly bankData?: BankCard,
    private readonly updateBank?: () => void,
  ) {
    this.certificateNo =
      bankData?.certificateNo || AuthStore.authData?.enterpriseDetail.legalpersonIDNo || '';
    this.idName = bankData?.holderName || LoginStore.userInfo.orgName || '';
    this.bankAccount = bankData?.cardNumber ?? '';
    this.bankAddress = bankData?.provName ?? '';
    this.bankAddressCode = bankData?.provCode ?? '';
    this.bankName = bankData?.bankName ?? '';
    this.bankCode = this.filledIn.note('bankCode', bankData?.bankCode ?? '');
    makeAutoObservable<this, 'bankData' | 'updateBank'>(
      this,
      { bankData: false, updateBank: false },
      { autoBind: true },
    );
  }

  setBankAccount(number: string) {
    this.bankAccount = number;
  }
  private toBankAddress() {
    Router.push('ChooseBankAddress', { chooseBack: this.selectedBankAddress });
  }

  private selectedBankAddress({ provName, provCode }: BankProvince) {
    this.bankAddress = provName;
    this.bankAddressCode = provCode;
  }
  private selectedBank({ branchName, branchNo }: BankBranch) {
    this.bankName = branchName;
    this.bankCode = this.filledIn.note('bankCode', branchNo);
  }
  /** The number of the old branch goes with its name. */
  private typeBankName() {
    if (this.filledIn.isOpen('bankCode', this.bankCode)) this.bankCode = '';
  }

  toBankList() {
    Router.push('ChooseBankName', { chooseBack: this.selectedBank });
  }

  /** `camera` is the button that scans a card. `chooser` opens the list of branches. */
  getCellList(camera: ReactNode, chooser: ReactNode): RowConfig<OpenWalletNXStore>[] {
    const branch = { ...textRow, multiline: true, maxLength: 50, endView: chooser };
    return [
      {
        ...idCardRow,
        label: '身份证号',
        name: 'certificateNo',
        submitReg: Validator.IDNoTip,
        submitTip: '身份证号输入错误',
      },
      {
        ...textRow,
        label: '企业名称',
        name: 'idName',
        serverName: 'customerName',
        multiline: true,
        maxLength: 20,
        isChineseInput: true,
        submitReg: Validator.chineseName,
        submitTip: '身份证姓名输入错误',
      },
      {
        ...textRow,
        label: '银行卡号',
        name: 'bankAccount',
        keyboardType: 'number-pad',
        maxLength: 30,
        submitReg: Validator.bankCardNumberNoTip,
        submitTip: '银行卡号输入错误',
        endView: camera,
      },
      {
        rowType: 'comPicker',
        isStar: true,
        isRequired: true,
        label: '银行地区',
        name: 'bankAddress',
        serverName: 'bankNameProvCode',
        callBack: this.toBankAddress,
      },
      { ...branch, label: '开户地址', name: 'bankName', isChineseInput: true, onChange: this.typeBankName },
      {
        ...branch,
        label: '开户联行号',
        name: 'bankCode',
        serverName: 'pufaHouseBankCode',
        keyboardType: 'number-pad',
      },
    ];
  }

  submitData() {
    return this.bankData ? this.edit(this.bankData) : this.open();
  }

  private open() {
    const { certificateNo, idName, bankAccount, bankName, bankAddressCode, bankCode } = this;
    return PayStore.openWallet({
      certificateNo,
      customerName: idName,
      bankAccount,
      bankName,
      bankNameProvCode: bankAddressCode,
      pufaHouseBankCode: bankCode,
    });
  }

  private edit({ id }: BankCard) {
    const { certificateNo, idName, bankAccount, bankName, bankAddressCode, bankCode } = this;
    return updateBankCard(
      {
        bankCardId: id,
        bankName,
        cardNumber: bankAccount,
        holderName: idName,
        certificateNo,
        provinceCode: bankAddressCode,
        openedBankNodeCode: bankCode,
      },
      this.updateBank,
    );
  }
}
