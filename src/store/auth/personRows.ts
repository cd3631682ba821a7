import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { RegularTypeEnum } from '../../enums/AppEnums';
import { Validator } from '../../model/checks/Validator';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { LoginStore } from '../account/LoginStore';
import type { Certification } from './Certification';
import type { CertificationValues } from './CertificationValues';
import { ahead, asked, formatted, operatorRow, text } from './certificationRows';
import { ruledDate } from './ruled';

/** The rows of the form for a person who is a shipper without a company. */
export function personRows(form: Certification): RowConfig<CertificationValues>[] {
  const { isRequired: isPhoneAsked, maxLength = 20 } = AuthFieldSettingStore.PhoneNumber;
  return [
    {
      ...text,
      name: 'name',
      label: '货主名称',
      maxLength: 30,
      isChineseInput: true,
      isRequired: true,
      ...formatted(RegularTypeEnum.Name),
    },
    {
      ...text,
      name: 'contactPhone',
      label: '联系手机号',
      maxLength,
      keyboardType: 'numeric',
      regular: Validator.checkInt,
      hideRow: !isPhoneAsked,
      isRequired: true,
      ...formatted(RegularTypeEnum.MobileNo),
    },
    {
      ...text,
      name: 'legalpersonIDNo',
      label: '身份证号',
      maxLength: 20,
      isChineseInput: true,
      isRequired: true,
      ...formatted(RegularTypeEnum.IdCardNo),
    },
    ruledDate(
      form.values,
      'legalpersonIdCardEndTime',
      'naturalPersonIdCardPhotoEndTime',
      '身份证有效期至',
      ahead,
    ),
    {
      ...text,
      ...asked('naturalPersonBankAccount'),
      name: 'verification',
      label: '银行账户',
      keyboardType: 'numeric',
      submitReg: Validator.bankCardNumberNoTip,
    },
    {
      ...text,
      ...asked('naturalPersonBankAddress'),
      name: 'bankOutlets',
      label: '开户银行网点',
      placeholder: '请输入账户开户网点名称',
      isChineseInput: true,
    },
    {
      ...text,
      label: '联系方式',
      initValue: LoginStore.userInfo.accountName,
      isRequired: true,
      submitTip: '请输入联系方式',
      editable: false,
    },
    operatorRow(form),
    { ...text, label: '推广码', initValue: form.recommendCode, editable: false },
  ];
}
