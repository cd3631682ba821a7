import type { AreaPlace } from '../../components/forms/CommonRow/AreaPicker';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { TestIds } from '../../components/TestIds';
import { RegularTypeEnum } from '../../enums/AppEnums';
import { Validator } from '../../model/checks/Validator';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import type { Certification } from './Certification';
import type { CertificationValues } from './CertificationValues';
import { endDate, operatorRow, textRow, tips, withFormat, withRule } from './certificationRows';
import { dateRow } from './fieldRules';

const chinese = { ...textRow, isChineseInput: true, isRequired: true } as const;

/** The rows of the form for enterprises: shipper, carrier or both. */
export function enterpriseRows(form: Certification): RowConfig<CertificationValues>[] {
  const { kind, isCarrier, values } = form;
  const ids: Partial<typeof TestIds.TestOwnerSendAuth> = isCarrier ? {} : TestIds.TestOwnerSendAuth;
  const permit: RowConfig<CertificationValues> = {
    ...textRow,
    ...withRule('roadCertificateNumberForEnterprise'),
    name: 'transportationlicenseNo',
    label: '运输许可证号',
  };

  return [
    {
      ...chinese,
      submitReg: Validator.name,
      ...tips('企业联系人姓名请输入2-30位，可输入中文、英文、圆点'),
      name: 'contact',
      label: '企业联系人姓名',
      maxLength: 30,
      testID: ids.contactNameInput,
    },
    {
      ...textRow,
      ...withRule('PhoneNumber'),
      name: 'contactPhone',
      label: '企业联系人手机号',
      keyboardType: 'number-pad',
      regular: AuthFieldSettingStore.getInputIngPhoneRegExp(),
      testID: ids.contactPhoneInput,
    },
    {
      ...chinese,
      ...withFormat(RegularTypeEnum.ChineseEnterprise),
      name: 'name',
      label: '企业名称',
      maxLength: 50,
      testID: ids.enterpriseNameInput,
    },
    {
      ...chinese,
      submitReg: Validator.name,
      ...tips('法人代表请输入2-30位，可输入中文、英文、圆点'),
      name: 'legalpersonName',
      label: '法人代表',
      maxLength: 30,
      testID: ids.legalpersonNameInput,
    },
    {
      ...operatorRow(form),
      hideRow: kind === 'carrier',
      testID: ids.operationOrganizationPicker,
    },
    {
      ...textRow,
      name: 'socialCreditCode',
      label: '社会信用代码',
      maxLength: 20,
      autoCapitalize: 'characters',
      isRequired: true,
      submitReg: Validator.creditCodeNoTip,
      submitTip: '请输入正确社会信用代码',
      testID: ids.socialCreditCodeInput,
    },
    {
      ...dateRow(values, 'registerDate', 'enterpriseRegisterDate', '营业执照注册日期'),
      ...withRule('enterpriseRegisterDate'),
      testID: ids.enterpriseRegisterDatePicker,
    },
    dateRow(values, 'businesslicenseEndTime', 'registerEndDateConfig', '营业执照有效期至', endDate),
    dateRow(
      values,
      'legalpersonIdCardEndTime',
      'legalPersionIdCardEndTimeConfig',
      '法人身份证有效期至',
      endDate,
    ),
    ...(isCarrier ? [permit] : []),
    {
      rowType: 'pickerAddr',
      serverName: 'provinceID',
      label: '企业注册所属地区',
      isRequired: true,
      hideRow: !AuthFieldSettingStore.RegisterArea.isRequired,
      select: values.areaName.split('-').slice(0, 3),
      onChange: ({ province, city, district }: AreaPlace) =>
        Object.assign(values, {
          provinceID: province.id,
          cityID: city.id,
          districtID: district.id,
          areaName: [province, city, district].map(({ name }) => name).join('-'),
        }),
      testID: ids.regionAddressPicker,
    },
    {
      ...chinese,
      submitReg: address => address.length >= 2 && address.length <= 256,
      ...tips('营业执照住所输入2-256位长度的详细地址信息'),
      name: 'address',
      label: '营业执照住所',
      maxLength: 256,
      testID: ids.detailAddressInput,
    },
    {
      ...textRow,
      ...withRule('enterpriseAccount', '请输入企业银行账号'),
      name: 'verification',
      label: '企业银行账户',
      keyboardType: 'number-pad',
      testID: ids.enterpriseBankAccountInput,
    },
    {
      ...textRow,
      ...withRule('enterpriseAccountBankName', '请输入开户行地址'),
      name: 'bankOutlets',
      label: '开户银行网点',
      placeholder: '请输入企业账户开户网点名称',
      isChineseInput: true,
      testID: ids.openAccountNetInput,
    },
    { rowType: 'createGoodsHeader', label: '开票信息' },
    {
      ...textRow,
      ...withRule('TickeTel'),
      name: 'tickeTel',
      label: '电话',
      maxLength: 12,
      keyboardType: 'number-pad',
      submitReg: Validator.phoneNoTip,
      submitTip: '请输入正确电话号码',
    },
    {
      ...textRow,
      ...withRule('TickeAddress'),
      name: 'tickeAddress',
      label: '通讯地址',
      maxLength: 50,
      isChineseInput: true,
    },
    {
      ...textRow,
      name: 'tickeRemark',
      label: '备注',
      placeholder: '请输入备注',
      maxLength: 200,
      isChineseInput: true,
    },
  ];
}
