import type { DriverDetail, DriverSupplement } from '../../api/auth/DriverServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Validator } from '../../model/checks/Validator';
import { withUnit } from '../../model/format/UnitTexts';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { PromoterSettingStore } from '../account/PromoterSettingStore';
import { dateRow, fieldRule, requirement } from '../auth/fieldRules';
import type { DriverValues } from './DriverValues';
import type { MemberForm } from './MemberForm';

type Row = RowConfig<DriverValues>;

/** The platform's rule for each field. */
export const driverRules = {
  workQualificationNo: 'driverCertificateNumber',
  driverLicenseNumber: 'driverLiscenceNo',
  fileNumber: 'driveLicenceArchivesNumber',
  certificationAuthority: 'certificationAuthority',
  driverRegDate: 'DriverRegDate',
  driverLicenseStrTime: 'driverLicenseStrTime',
  driverLicenseEndTime: 'driverLicenseEndTime',
  idCardStrTime: 'IdCardStrTime',
  idCardEndTime: 'idCardEndTime',
  workQualificationeEndTime: 'workQualificationeEndTime',
  qualificationType: 'qualificationType',
  continuingEducationStrTime: 'ContinuingEducationStrTime',
  continuingEducationEndTime: 'ContinuingEducationEndTime',
  sincerityAssessmentStrTime: 'SincerityAssessmentStrTime',
  sincerityAssessmentEndTime: 'SincerityAssessmentEndTime',
  propertyEnclosure: 'driverPropertyInsurance',
} as const satisfies Partial<Record<keyof DriverValues, AuthFieldName>>;

type RuledField = Exclude<keyof typeof driverRules, 'qualificationType'>;

interface DriverForm extends MemberForm<DriverValues, DriverDetail> {
  supplementData?: DriverSupplement;
  /** The code was filled in from the user's own promoter. */
  isCodeGiven: boolean;
}

const future = { futureTime: 50 };

/** The rows of a driver's form. The detail page uses them too. */
export function driverRows(form: DriverForm): Row[] {
  const { values, isDetails, record, supplementData } = form;

  const text = (name: RuledField, label: string, placeholder = `请输入${label}`): Row => ({
    rowType: 'input',
    name,
    label,
    placeholder,
    multiline: true,
    ...fieldRule(driverRules[name]),
  });
  const date = (name: RuledField, label: string, years?: { futureTime: number; showLongTerm?: boolean }) =>
    dateRow(values, name, driverRules[name], label, years);
  const fact = (label: string, initValue = ''): Row => ({
    rowType: 'input',
    label,
    initValue,
    multiline: true,
    hideRow: !isDetails,
  });

  const licenceTypes = PickerDataStore.drivingLicenseTypeList;
  return [
    {
      rowType: 'input',
      name: 'name',
      label: '真实姓名',
      placeholder: '请输入真实姓名',
      maxLength: 30,
      isChineseInput: true,
      // The field then reports the name without spaces, but still shows those of unfinished pinyin.
      regular: name => !/\s/.test(name),
      isRequired: true,
      submitReg: Validator.name,
      submitTip: '真实姓名输入错误',
    },
    fact('性别', record?.sex_Text),
    fact('账号状态', record?.isStart ? '启用' : '禁用'),
    fact('认证状态', record?.auditState_Text),
    fact('认证类型', record?.ascriptionType_Text),
    fact('归属企业', record?.ascriptionTypeName),
    fact('接单状态', record?.orderReceivStatus_Text),
    fact('接单率', record?.orderRate),
    fact('接单时长', withUnit(supplementData?.countDuration, '天')),
    fact('关联车辆', supplementData?.bindCarNumber),
    {
      rowType: 'input',
      name: 'loginAccountName',
      label: '手机号',
      placeholder: '请填写手机号',
      keyboardType: 'number-pad',
      maxLength: 11,
      isRequired: true,
      submitReg: Validator.phone,
      submitTip: '手机号输入错误',
      editable: !record,
    },
    {
      rowType: 'input',
      name: 'idNo',
      label: '身份证号',
      placeholder: '请输入身份证号',
      maxLength: 18,
      autoCapitalize: 'characters',
      regular: Validator.checkIdCardNum,
      isRequired: true,
      submitReg: Validator.IDNoTip,
      submitTip: '身份证号输入错误',
    },
    text('workQualificationNo', '资格证号', '请输入从业资格证号'),
    text('driverLicenseNumber', '驾驶证号', '请输入机动车驾驶证号'),
    text('fileNumber', '驾驶证档案编号'),
    text('certificationAuthority', '驾驶证发证机关'),
    {
      rowType: 'comTime',
      serverName: 'driverRegDate',
      label: '初次领证日期',
      placeholder: '请选择初次领证日期',
      select: values.driverRegDate,
      ...requirement(driverRules.driverRegDate),
      onChange: (day: number[]) => {
        values.driverRegDate = day.join('-');
      },
    },
    date('driverLicenseStrTime', '驾驶证有效期自'),
    date('driverLicenseEndTime', '驾驶证有效期限至', future),
    date('idCardStrTime', '身份证有效期自'),
    date('idCardEndTime', '身份证有效期至', { ...future, showLongTerm: true }),
    date('workQualificationeEndTime', '从业资格证有效期限', future),
    {
      rowType: 'picker',
      name: 'drivinglicenceType',
      serverName: 'drivinglicenceTypeID',
      label: '准驾车型',
      placeholder: '请选择驾驶证类型',
      isRequired: true,
      selectItem: licenceTypes,
      callBack: licenceTypes.length ? undefined : form.askAgain,
      onChange: (_name, position) => {
        values.drivinglicenceTypeID = licenceTypes[position].id;
      },
    },
    {
      rowType: 'input',
      name: 'code',
      label: '推广码',
      placeholder: '请输入推广码',
      maxLength: 4,
      autoCapitalize: 'none',
      hideRow: !PromoterSettingStore.open || !!record,
      editable: !form.isCodeGiven,
    },
    {
      rowType: 'picker',
      name: 'qualificationTypeName',
      serverName: 'qualificationType',
      label: '从业资格类别',
      placeholder: '请选择从业资格类别',
      ...requirement(driverRules.qualificationType),
      submitReg: AuthFieldSettingStore.qualificationType.checkRule ?? undefined,
      selectItem: PickerDataStore.qualificationTypeList,
      onChange: (_name, position) => {
        values.qualificationType = PickerDataStore.qualificationTypeList[position].id;
      },
    },
    date('continuingEducationStrTime', '继续教育有效期限开始'),
    {
      ...date('continuingEducationEndTime', '继续教育有效期限结束', future),
      placeholder: '请选择驾继续教育有效期限结束',
    },
    date('sincerityAssessmentStrTime', '诚信（信誉）考核记录期限开始'),
    date('sincerityAssessmentEndTime', '诚信（信誉）考核记录期限结束', future),
  ];
}
