import { observer } from 'mobx-react';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { useEffect, useRef } from 'react';
import { AuthApi } from '../api/AuthApi';
import { SubmitButton } from '../components/buttons/SubmitButton';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import type { RowConfig, RowValue } from '../components/forms/CommonRow/RowConfig';
import { FeedBackFrom } from '../enums/AuthEnums';
import { Validator } from '../model/checks/Validator';
import { NumberFormatRules } from '../model/format/NumberFormatRules';
import { BusinessSettings } from '../model/settings/BusinessSettings';
import { CommonRequest } from '../model/settings/CommonRequest';
import type { PhoneContact } from '../platform/Contacts';
import { Router } from '../platform/Router';
import { Toast } from '../platform/Toast';
import { FormValues } from './FormValues';
import { Page } from './Page';
import { Sample } from './Sample';

const form = new FormValues();

const contacts = [
  { name: '张伟', contactPhone: '13800138001' },
  { name: '张伟', contactPhone: '13900226173' },
  { name: '李秀英', contactPhone: '13760112255' },
];

type Names = { province: { name: string }; city: { name: string }; district?: { name: string } };

function change(name: string, value: RowValue, position: number) {
  if (name === 'contact') {
    form.set('contact', contacts[position].name);
    form.set('contactPhone', contacts[position].contactPhone);
  } else if (['area', 'bankArea', 'bankCity'].includes(name)) {
    const { province, city, district } = value as Names;
    form.set(name, [province.name, city.name, district?.name ?? '']);
  } else {
    form.set(name, value);
  }
}

const { RowInput, PwdInput, InputCode, RowPicker, RowAddress, BankAddress, BankCityAddress } = RowType;
const { RowDate, ComTimesPicker, ComPicker, Container, None } = RowType;

const textRows = (): RowConfig[] => [
  { rowType: 'createGoodsHeader', label: '文本' },
  {
    rowType: RowInput,
    name: 'company',
    label: '企业名称',
    placeholder: '请输入企业名称',
    isStar: true,
    isRequired: true,
    isChineseInput: true,
    regular: Validator.name,
  },
  {
    rowType: RowInput,
    name: 'phone',
    label: '联系电话',
    placeholder: '请输入联系电话',
    keyboardType: 'numeric',
    maxLength: 11,
    regular: Validator.checkInt,
    submitReg: text => !text || Validator.phoneNoTip(text),
    submitTip: '请输入正确的手机号码',
  },
  {
    rowType: RowInput,
    name: 'weight',
    label: '预估重量',
    placeholder: '请输入重量',
    unit: '吨',
    keyboardType: 'numeric',
    regular: NumberFormatRules.weightNumber,
  },
  { rowType: RowInput, name: 'fixed', label: '运单编号', editable: false },
  { rowType: PwdInput, name: 'password', label: '支付密码', placeholder: '请输入支付密码' },
  {
    rowType: InputCode,
    name: 'code',
    label: '验证码',
    placeholder: '请输入验证码',
    shouldStartCountdown: () => Validator.phone(form.text('phone')),
  },
  {
    rowType: RowInput,
    name: 'remark',
    label: '备注',
    placeholder: '平台要求填写时才显示',
    serverName: 'contents',
    multiline: true,
    hideRow: !form.text('remark'),
  },
];

const choiceRows = (): RowConfig[] => [
  { rowType: 'createGoodsHeader', label: '选择' },
  {
    rowType: RowPicker,
    name: 'goods',
    label: '货品名称',
    placeholder: '请选择货品',
    selectItem: ['熟料', '水泥', '石灰石', '粉煤灰'],
  },
  {
    rowType: RowPicker,
    name: 'contact',
    label: '联系人',
    placeholder: '请选择联系人',
    selectItem: contacts,
    isTwo: true,
    select_a: form.text('contactPhone'),
  },
  { rowType: RowPicker, name: 'none', label: '收货单位', placeholder: '请选择', emptyShow: '暂无收货单位' },
  {
    rowType: ComPicker,
    name: 'driver',
    label: '司机电话',
    placeholder: '从通讯录选择',
    callBack: () =>
      Router.push('MailList', {
        itemClick: ({ familyName, givenName, phoneNumbers }: PhoneContact) =>
          form.set('driver', `${familyName}${givenName} ${phoneNumbers[0].number}`),
      }),
  },
  { rowType: RowPicker, name: 'locked', label: '不可编辑', editable: false },
  { rowType: 'changeUri', label: '地区与时间' },
  { rowType: RowAddress, name: 'area', label: '所属地区', placeholder: '请选择地区' },
  { rowType: BankAddress, name: 'bankArea', label: '开户地区', placeholder: '请选择省市区' },
  { rowType: BankCityAddress, name: 'bankCity', label: '开户城市', placeholder: '请选择省市' },
  {
    rowType: RowDate,
    name: 'date',
    label: '有效期至',
    placeholder: '请选择',
    futureTime: 50,
    showLongTerm: true,
  },
  {
    rowType: ComTimesPicker,
    name: 'time',
    label: '装货时间',
    placeholder: '请选择',
    timeType: 'mi',
    format: 'YY-MM-DD HH:mm',
  },
  { rowType: None, label: '仅标签' },
  { rowType: Container, name: 'containers' },
];

const preset: Record<string, string> = { fixed: 'YD202405170001', locked: '汽运' };

const withValue = (row: RowConfig): RowConfig => {
  const value = form.values[row.name ?? ''] ?? preset[row.name ?? ''];
  return { ...row, initValue: value as string, select: value as string };
};

/** Every kind of row in one form, which the server may refuse. */
export const Forms = observer(() => {
  const rows = useRef<CommonRow>(null);
  const array = [...textRows(), ...choiceRows()].map(withValue);
  useEffect(() => {
    CommonRequest.download_city();
    BusinessSettings.initSetting();
  }, []);

  const send = () => {
    if (!rows.current?.checkParam()) return;
    rows.current.inputTextBlur();
    const input = {
      contents: form.text('remark'),
      feedBackID: '',
      feedBackFrom: FeedBackFrom.FromEnterprise,
      picID: [],
    };
    return {
      requestPromise: () => AuthApi.getFeedBackService().addFeedBackInfo(input),
      dealResponse: () => Toast.success('提交成功'),
    };
  };

  return (
    <Page title="表单">
      <CommonRow ref={rows} array={array} valueChangedHandler={change} />
      <Sample name="备注未填时，平台会拒绝">
        <SubmitButton
          buttonText="提交"
          action={send}
          dealCatch={errors => rows.current?.takeErrors(errors)}
        />
      </Sample>
    </Page>
  );
});
