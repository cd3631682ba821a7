import { makeAutoObservable } from 'mobx';
import type { ReactNode } from 'react';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Validator } from '../../model/checks/Validator';
import { FilledIn } from '../../model/FilledIn';
import { hex_md5 } from '../../model/hex_md5';
import { Toast } from '../../platform/Toast';
import { confirmPasswordRow, digitsRow, idCardRow, payPasswordRow, textRow } from './openingRows';
import { PayStore } from './PayStore';

const PUFA = '浦发';

/** The form that opens a wallet at 浦发. */
export class OpenWalletPFStore {
  customerName = '';
  certificateNo = '';
  lostPhone = '';
  email = '';
  payPassword = '';
  confirmPayPassword = '';
  bankAccount = '';
  bankType = '';
  bankName = '';
  pufaHouseBankCode = '';
  private readonly filledIn = new FilledIn();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setBankAccount(number: string) {
    this.bankAccount = number;
  }

  /** `camera` is the button that scans a card. */
  getCellList(camera: ReactNode): RowConfig<OpenWalletPFStore>[] {
    const row = { ...textRow, maxLength: 20 };
    return [
      { ...row, label: '法人姓名', name: 'customerName', isChineseInput: true },
      { ...idCardRow, label: '法人身份证号', name: 'certificateNo' },
      { ...digitsRow, label: '预留手机号', name: 'lostPhone', maxLength: 11 },
      { ...row, label: '申请邮箱', name: 'email', maxLength: 50, autoCapitalize: 'none' },
      { ...payPasswordRow, name: 'payPassword' },
      { ...confirmPasswordRow, name: 'confirmPayPassword' },
      { ...row, label: '卡号', name: 'bankAccount', keyboardType: 'number-pad', endView: camera },
      {
        rowType: 'picker',
        isStar: true,
        label: '银行类型',
        name: 'bankType',
        serverName: 'bankTypes',
        selectItem: [PUFA, '其他银行'],
        onChange: this.fillBankName,
      },
      { ...row, label: '银行名称', name: 'bankName', multiline: true, maxLength: 50, isChineseInput: true },
      { ...row, label: '开户行人行号', name: 'pufaHouseBankCode', keyboardType: 'number-pad' },
    ];
  }

  private fillBankName(type: string) {
    // Its full name is 上海浦东发展银行.
    const isOther = type === PUFA && !/浦东?发/.test(this.bankName);
    if (isOther || this.filledIn.isOpen('bankName', this.bankName))
      this.bankName = this.filledIn.note('bankName', type === PUFA ? PUFA : '');
  }

  /** Checks the form. If something is wrong, a toast says so. */
  checkParame() {
    const { payPassword, confirmPayPassword, bankType } = this;
    const fail = (text: string) => {
      Toast.fail(text);
      return false;
    };
    if (!Validator.name(this.customerName)) return fail('法人姓名输入错误');
    if (!Validator.IDNoTip(this.certificateNo)) return fail('法人身份证号输入错误');
    if (!Validator.phone(this.lostPhone) || !Validator.email(this.email)) return false;
    if (!Validator.payPassword(payPassword)) return false;
    if (!confirmPayPassword) return fail('请填写确认支付密码!');
    if (confirmPayPassword !== payPassword) return fail('两次密码不一致!');
    if (!Validator.bankCardNumber(this.bankAccount)) return false;
    if (!bankType) return fail('请选择银行类型!');
    if (!this.bankName) return fail('请输入银行名称!');
    return !(bankType === PUFA && !this.pufaHouseBankCode) || fail('请输入开户行人行号!');
  }

  open() {
    if (!this.checkParame()) return;
    const { customerName, certificateNo, email, payPassword, bankAccount, bankType, bankName } = this;
    return PayStore.openWallet({
      customerName,
      certificateNo,
      email,
      payPassword: hex_md5(payPassword),
      bankAccount,
      bankTypes: bankType,
      bankName,
      pufaHouseBankCode: this.pufaHouseBankCode,
      lostPhone: this.lostPhone,
    });
  }
}
