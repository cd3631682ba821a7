import { makeAutoObservable } from 'mobx';
import type { ReactNode } from 'react';
import type { BankCard } from '../../api/payCenter/WalletServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Validator } from '../../model/checks/Validator';
import { hex_md5 } from '../../model/hex_md5';
import { BuildConfig } from '../../platform/BuildConfig';
import { AuthStore } from '../auth/AuthStore';
import { confirmPasswordRow, digitsRow, idCardRow, payPasswordRow, textRow } from './openingRows';
import { PayStore } from './PayStore';
import { updateBankCard } from './updateBankCard';

/** The form that opens a wallet at 中信, or corrects its bank card. */
export class OpenWalletZXStore {
  customerName: string;
  certificateNo: string;
  bankAccount: string;
  bankName: string;
  /** The bank's code for the branch. */
  pufaHouseBankCode: string;
  lostPhone: string;
  cardHolderAddress: string;
  contactName: string;
  email: string;
  payPassword = '';
  confirmPayPassword = '';

  constructor(
    private readonly bankData?: BankCard,
    private readonly updateBank?: () => void,
  ) {
    const enterprise = AuthStore.authData?.enterpriseDetail;
    const { legalpersonName, legalpersonIDNo, address, contact, contactPhone, loginAccountName } =
      enterprise ?? {};
    this.customerName = legalpersonName ?? '';
    this.certificateNo = legalpersonIDNo ?? '';
    this.cardHolderAddress = address ?? '';
    this.contactName = contact ?? '';
    this.email = loginAccountName ? `${loginAccountName}@${BuildConfig.mailDomain}` : '';
    this.bankAccount = bankData?.cardNumber ?? '';
    this.bankName = bankData?.bankName ?? '';
    this.pufaHouseBankCode = bankData?.openedBankNodeCode ?? '';
    this.lostPhone = (bankData ? bankData.bankPhone : contactPhone) ?? '';
    makeAutoObservable<this, 'bankData' | 'updateBank'>(
      this,
      { bankData: false, updateBank: false },
      { autoBind: true },
    );
  }

  setBankAccount(number: string) {
    this.bankAccount = number;
  }

  /** `camera` is the button that scans a card. */
  getCellList(camera: ReactNode): RowConfig<OpenWalletZXStore>[] {
    const isEdit = !!this.bankData;
    // A correction cannot change the certified fields. So an empty one must not stop the form.
    const certified = isEdit
      ? { ...textRow, isStar: false, isRequired: false, editable: false, multiline: true, unit: '不可修改' }
      : textRow;
    const checked = (submitReg: (value: string) => boolean, submitTip: string) => ({
      submitReg: isEdit || submitReg,
      submitTip,
    });
    const { chineseName, IDNoTip, emailNoTip, bankCardNumberNoTip, phoneNoTip } = Validator;
    return [
      {
        ...certified,
        ...checked(chineseName, '法人姓名输入错误'),
        label: '法人姓名',
        name: 'customerName',
        maxLength: 20,
        isChineseInput: true,
      },
      {
        ...idCardRow,
        ...certified,
        ...checked(IDNoTip, '法人身份证号输入错误'),
        label: '法人身份证号',
        name: 'certificateNo',
      },
      {
        ...textRow,
        label: '银行卡号',
        name: 'bankAccount',
        keyboardType: 'number-pad',
        maxLength: 30,
        submitReg: bankCardNumberNoTip,
        submitTip: '银行卡号输入错误',
        endView: camera,
      },
      {
        ...textRow,
        label: '银行名称',
        name: 'bankName',
        multiline: true,
        maxLength: 30,
        isChineseInput: true,
        submitTip: '银行名称输入错误',
      },
      {
        ...digitsRow,
        label: '人行号',
        name: 'pufaHouseBankCode',
        maxLength: 20,
        submitTip: '人行号输入错误',
      },
      {
        ...digitsRow,
        label: '预留手机号',
        name: 'lostPhone',
        maxLength: 20,
        submitReg: phoneNoTip,
        submitTip: '预留手机号输入错误',
      },
      {
        ...certified,
        label: '联系地址',
        name: 'cardHolderAddress',
        maxLength: 50,
        multiline: true,
        isChineseInput: true,
      },
      {
        ...certified,
        ...checked(chineseName, '联系人姓名输入错误'),
        label: '联系人姓名',
        name: 'contactName',
        maxLength: 11,
        isChineseInput: true,
      },
      {
        ...certified,
        ...checked(emailNoTip, '申请邮箱输入错误'),
        label: '申请邮箱',
        name: 'email',
        maxLength: 50,
        autoCapitalize: 'none',
      },
      { ...payPasswordRow, name: 'payPassword', hideRow: isEdit },
      {
        ...confirmPasswordRow,
        name: 'confirmPayPassword',
        submitReg: value => value === this.payPassword,
        hideRow: isEdit,
      },
    ];
  }

  submitData() {
    return this.bankData ? this.edit(this.bankData) : this.open();
  }

  private open() {
    const { customerName, certificateNo, bankAccount, bankName, lostPhone, contactName, email } = this;
    return PayStore.openWallet({
      certificateNo,
      bankAccount,
      bankName,
      lostPhone,
      contactName,
      email,
      payPassword: hex_md5(this.payPassword),
      pufaHouseBankCode: this.pufaHouseBankCode,
      enterprise_ChinaPay: {
        legalPerson: customerName,
        cardHolderAddress: this.cardHolderAddress,
        contactName,
      },
    });
  }

  private edit({ id }: BankCard) {
    return updateBankCard(
      {
        bankCardId: id,
        bankName: this.bankName,
        cardNumber: this.bankAccount,
        phoneNumber: this.lostPhone,
        openedBankNodeCode: this.pufaHouseBankCode,
        holderName: this.customerName,
        certificateNo: this.certificateNo,
      },
      this.updateBank,
    );
  }
}
