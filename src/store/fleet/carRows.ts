import type { CarDetail } from '../../api/auth/CarServiceProxy';
import type { CarDictionaries, DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { dateRow, fieldRule } from '../auth/fieldRules';
import type { CarValues } from './CarValues';
import type { MemberForm } from './MemberForm';

type Row = RowConfig<CarValues>;

/** The platform's rule for each typed field. */
export const carRules = {
  approvedLoadCapacity: 'vehicleLoadWeight',
  operationlicenseNo: 'roadOperationPermitNo',
  vin: 'vin',
  fileNumber: 'drivingLiscenceNo',
  curbWeight: 'CurbWeight',
  totalMass: 'vehicleWeight',
  belonger: 'belonger',
  certificationAuthority: 'carCertificationAuthority',
  natureOfUsage: 'natureOfUsage',
  transportationlicenseNo: 'transportationlicenseNo',
  registrationDate: 'registrationDate',
  dateOfIssue: 'dateOfIssue',
  drivinglicenseEndTime: 'drivinglicenseEndTime',
  transportationlicenseEndTime: 'transportationlicenseEndTime',
  carLength: 'vehicleLength',
  carWidth: 'vehicleWidth',
  carHeight: 'vehicleHeight',
  houserName: 'HouserName',
  carBrand: 'CarBrand',
  registerLocal: 'RegisterLocal',
  annualReviewStrTime: 'AnnualReviewTime',
  annualReviewEndTime: 'AnnualReviewTime',
} as const satisfies Partial<Record<keyof CarValues, AuthFieldName>>;

type RuledField = keyof typeof carRules;

export type PlateColor = CarDictionaries['colorList'][number];

/** The options of the wheels, and the functions that put a choice into the form. */
export interface CarChoices {
  carTypeList: DictionaryEntry[];
  setCarType: (type: DictionaryEntry) => void;
  carEnergySourceTypeList: DictionaryEntry[];
  setEnergySourceType: (energy: DictionaryEntry) => void;
  curColorTypeList: PlateColor[];
  setPlateColor: (color: PlateColor) => void;
  /** The values for a colour: with it, its usual type of plate. */
  colored: (color: PlateColor) => Partial<CarValues>;
  carNoTypeList: DictionaryEntry[];
  setPlateType: (type: DictionaryEntry) => void;
}

interface CarForm extends MemberForm<CarValues, CarDetail>, CarChoices {
  isTrailer: boolean;
  isWithoutTransportCertificate: boolean;
  /** Fields for light vehicles. The platform's rules do not apply to them. */
  askedOfLight: { isRequired?: boolean; hideRow?: boolean };
  showCustomKeyBoard: () => void;
  /** Called when another input gets the focus. */
  onFocusEvent: () => void;
}

const future = { futureTime: 50 };

/** The rows of a car's form. The detail page uses them too. */
export function carRows(form: CarForm): Row[] {
  const { values, isDetails, isTrailer, record } = form;

  const choice = <Entry extends DictionaryEntry>(
    [label, placeholder]: [label: string, placeholder: string],
    serverName: keyof CarValues,
    select: string,
    list: readonly Entry[],
    choose: (entry: Entry) => void,
  ): Row => ({
    rowType: 'picker',
    label,
    placeholder,
    serverName,
    select,
    selectItem: list,
    isRequired: true,
    callBack: list.length ? undefined : form.askAgain,
    onChange: (_name, position) => choose(list[position]),
  });
  const text = (name: RuledField, label: string, placeholder = `请输入${label}`) => ({
    rowType: 'input' as const,
    name,
    label,
    placeholder,
    multiline: true,
    onFocusText: form.onFocusEvent,
    ...fieldRule(carRules[name]),
  });
  const number = {
    keyboardType: 'numeric',
    multiline: false,
    regular: NumberFormatRules.estimateWeightNumber,
  } as const;
  const kilograms = { ...number, unit: 'kg' };
  const millimetres = { ...number, unit: 'mm' };
  const date = (name: RuledField, label: string, years?: { futureTime: number; showLongTerm?: boolean }) =>
    dateRow(values, name, carRules[name], label, years);
  const fact = (label: string, initValue = ''): Row => ({
    rowType: 'input',
    label,
    initValue,
    hideRow: !isDetails,
  });

  const weight = AuthFieldSettingStore.vehicleWeight;
  const load = text('approvedLoadCapacity', '核定载质量');
  return [
    choice(['车辆类型', '请选择车辆类型'], 'carTypeID', values.carType, form.carTypeList, form.setCarType),
    {
      ...kilograms,
      rowType: 'input',
      name: 'carryCapacity',
      label: '车辆载重',
      placeholder: '请输入载重量',
      onFocusText: form.onFocusEvent,
      isRequired: true,
      hideRow: isTrailer,
      submitReg: weight.checkRule ?? undefined,
      submitTip: '载重量输入错误',
      maxLength: weight.maxLength,
    },
    {
      ...choice(
        ['能源类型', '请选择车辆能源类型'],
        'energyTypeId',
        values.energyTypeName,
        form.carEnergySourceTypeList,
        form.setEnergySourceType,
      ),
      hideRow: isTrailer,
    },
    { ...load, ...kilograms, hideRow: load.hideRow && !isTrailer },
    choice(
      ['颜色类型', '请选择牌照颜色类型'],
      'colorID',
      values.color,
      form.curColorTypeList,
      form.setPlateColor,
    ),
    choice(
      ['牌照类型', '请选择车辆牌照类型'],
      'plateTypeID',
      values.plateType,
      form.carNoTypeList,
      form.setPlateType,
    ),
    {
      rowType: 'picker',
      name: 'plateNumber',
      label: '车牌号码',
      placeholder: '请输入车牌号',
      isRequired: true,
      submitTip: '车牌号码输入错误',
      callBack: form.showCustomKeyBoard,
    },
    fact('车辆状态', record?.vehicleCondition_Text),
    fact('是否车头', record?.isHead ? '是' : '否'),
    fact('启用状态', record?.isStart ? '启用' : '禁用'),
    fact('认证状态', record?.auditState_Text),
    fact('认证类型', record?.ascriptionType_Text),
    fact('归属企业', record?.ascriptionTypeName),
    text('operationlicenseNo', '道路经营许可证号'),
    { ...text('vin', '车辆识别代号(VIN)'), autoCapitalize: 'characters' },
    text('fileNumber', '档案编号'),
    { ...text('curbWeight', '整备质量'), ...kilograms },
    { ...text('totalMass', '总质量'), ...kilograms },
    { ...text('belonger', '所有人'), ...form.askedOfLight },
    { ...text('certificationAuthority', '行驶证发证机关'), ...form.askedOfLight },
    // Otherwise the letters of a phrase in pinyin would be too long.
    { ...text('natureOfUsage', '使用性质'), isChineseInput: true, ...form.askedOfLight },
    {
      ...text('transportationlicenseNo', '道路运输证', '请输入运输证号'),
      ...(form.isWithoutTransportCertificate && { hideRow: true }),
    },
    { ...date('registrationDate', '行驶证注册日期'), ...form.askedOfLight },
    { ...date('dateOfIssue', '行驶证发证日期'), ...form.askedOfLight },
    date('drivinglicenseEndTime', '行驶证有效期', future),
    date('transportationlicenseEndTime', '车辆道路运输证有效期至', { ...future, showLongTerm: true }),
    { ...text('carLength', '车长'), ...millimetres },
    { ...text('carWidth', '车宽'), ...millimetres },
    { ...text('carHeight', '车高'), ...millimetres },
    {
      ...text('houserName', '业户名称', '请输入业户名称（挂靠实际承运人）'),
      submitTip: '业户名称输入错误',
    },
    {
      ...text('carBrand', '车辆品牌'),
      submitReg: '^.{2,60}$',
      submitTip: '车辆品牌输入错误',
      maxLength: 60,
    },
    { ...text('registerLocal', '注册地'), submitTip: '注册地输入错误' },
    date('annualReviewStrTime', '行驶证年审期限开始'),
    date('annualReviewEndTime', '行驶证年审期限结束', future),
  ];
}
