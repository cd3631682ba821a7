import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { RegularTypeEnum } from '../../enums/AppEnums';
import { Validator } from '../../model/checks/Validator';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { LoginStore } from '../account/LoginStore';
import type { Certification } from './Certification';
import type { CertificationValues } from './CertificationValues';
import { endDate, operatorRow, textRow, withFormat, withRule } from './certificationRows';
import { dateRow } from './fieldRules';

/** The rows of the form for a person who is a shipper without a company. */
export function personRows(form: Certification): RowConfig<CertificationValues>[] {
  const { isRequired: isPhoneAsked, maxLength = 20 } = AuthFieldSettingStore.PhoneNumber;
  return [
    {
      ...textRow,
      name: 'name',
      label: '货主名称',
      maxLength: 30,
      isChineseInput: true,
      isRequired: true,
      ...withFormat(RegularTypeEnum.Name),
    },
    {
      ...textRow,
      name: 'contactPhone',
      label: '联系手机号',
      maxLength,
      keyboardType: 'number-pad',
      hideRow: !isPhoneAsked,
      isRequired: true,
      ...withFormat(RegularTypeEnum.MobileNo),
    },
    {
      ...textRow,
      name: 'legalpersonIDNo',
      label: '身份证号',
      maxLength: 20,
      autoCapitalize: 'characters',
      isChineseInput: true,
      isRequired: true,
      ...withFormat(RegularTypeEnum.IdCardNo),
    },
    dateRow(
      form.values,
      'legalpersonIdCardEndTime',
      'naturalPersonIdCardPhotoEndTime',
      '身份证有效期至',
      endDate,
    ),
    {
      ...textRow,
      ...withRule('naturalPersonBankAccount'),
      name: 'verification',
      label: '银行账户',
      keyboardType: 'number-pad',
      submitReg: Validator.bankCardNumberNoTip,
    },
    {
      ...textRow,
      ...withRule('naturalPersonBankAddress'),
      name: 'bankOutlets',
      label: '开户银行网点',
      placeholder: '请输入账户开户网点名称',
      isChineseInput: true,
    },
    {
      ...textRow,
      label: '联系方式',
      initValue: LoginStore.userInfo.accountName,
      isRequired: true,
      submitTip: '请输入联系方式',
      editable: false,
    },
    operatorRow(form),
    { ...textRow, label: '推广码', initValue: form.recommendCode, editable: false },
  ];
}
