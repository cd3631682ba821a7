/*
 * Shows the row types of CommonRow in one form backed by a single observable object. Two functions
 * build the text rows and the choice rows on each render, so that units, selections and hidden
 * rows follow the values. Submitting goes through the form ref and the feedback service, with the
 * remark as the only entered value that is sent.
 */
import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { AuthApi } from '../api/AuthApi';
import { SubmitButton } from '../components/buttons/SubmitButton';
import type { AreaPlace } from '../components/forms/CommonRow/AreaPicker';
import type { BankPlace } from '../components/forms/CommonRow/BankAreaPicker';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import type { ContainerLine } from '../components/forms/CommonRow/ContainerItem';
import type { RowConfig } from '../components/forms/CommonRow/RowConfig';
import { FeedBackFrom } from '../enums/AuthEnums';
import { Validator } from '../model/checks/Validator';
import { NumberFormatRules } from '../model/format/NumberFormatRules';
import { BusinessSettings } from '../model/settings/BusinessSettings';
import { CommonRequest } from '../model/settings/CommonRequest';
import type { PhoneContact } from '../platform/Contacts';
import { Router } from '../platform/Router';
import { Toast } from '../platform/Toast';
import { Page } from './Page';
import { Sample } from './Sample';

/**
 * The initial values also fix the field types. The casts are needed where a value says too little:
 * undefined or an empty array alone would not tell which type may be stored later.
 */
const values = observable({
  company: '',
  phone: '',
  weight: '',
  loss: '3',
  fixed: 'YD202405170001',
  password: '',
  code: '',
  remark: '',
  goods: '',
  contact: '',
  contactPhone: '',
  none: '',
  driver: '周大勇',
  locked: '汽运',
  address: '山东省聊城市茌平区乐平铺镇工业路8号',
  date: '',
  time: '',
  area: undefined as AreaPlace | undefined,
  bankArea: undefined as BankPlace | undefined,
  bankCity: undefined as BankPlace | undefined,
  containers: [] as ContainerLine[],
  lossUnit: '‰',
});

type Values = typeof values;

/**
 * Two entries share a name on purpose, so a contact can be identified only together with the phone
 * number.
 */
const contacts = [
  { name: '张伟', contactPhone: '13800138001' },
  { name: '张伟', contactPhone: '13900226173' },
  { name: '李秀英', contactPhone: '13760112255' },
];

/**
 * Called while Forms renders, so its reads of lossUnit and remark are tracked. The remark row is
 * hidden while the remark is empty; its serverName, contents, is the key under which send passes
 * the value on.
 */
const textRows = (): RowConfig<Values>[] => [
  { rowType: 'createGoodsHeader', label: '文本' },
  {
    rowType: 'input',
    name: 'company',
    label: '企业名称',
    isStar: true,
    isRequired: true,
    isChineseInput: true,
    // Tests the whole text: a single Latin letter, digit or space makes it fail, and so does an
    // empty text, because + asks for at least one character.
    regular: text => /^[一-龥]+$/.test(text),
  },
  {
    rowType: 'input',
    name: 'phone',
    label: '联系电话',
    keyboardType: 'number-pad',
    autoComplete: 'tel',
    maxLength: 11,
    // The phone is optional, so an empty text passes and only a text that was entered is checked.
    submitReg: text => !text || Validator.phoneNoTip(text),
    submitTip: '请输入正确的手机号码',
  },
  {
    rowType: 'input',
    name: 'weight',
    label: '预估重量',
    unit: '吨',
    keyboardType: 'numeric',
    regular: NumberFormatRules.weightNumber,
  },
  {
    rowType: 'input',
    name: 'loss',
    label: '允许损耗',
    keyboardType: 'numeric',
    unit: values.lossUnit,
    // Switches between ‰ and kg. Only the unit changes; the number stays as it is, so 3‰ becomes 3
    // kg.
    unitCall: () => {
      values.lossUnit = values.lossUnit === '‰' ? 'kg' : '‰';
    },
  },
  { rowType: 'input', name: 'fixed', label: '运单编号', editable: false },
  { rowType: 'pwdInput', name: 'password', label: '支付密码' },
  {
    rowType: 'inputCode',
    name: 'code',
    label: '验证码',
    keyboardType: 'numeric',
    // The answer goes through the report callback instead of a return value. It depends on the
    // phone row, whose value is read at the moment of asking, so a number corrected meanwhile
    // counts.
    shouldStartCountdown: report => report(Validator.phone(values.phone)),
  },
  {
    rowType: 'input',
    name: 'remark',
    label: '备注',
    placeholder: '平台要求填写时才显示',
    serverName: 'contents',
    multiline: true,
    hideRow: !values.remark,
  },
];

const choiceRows = (): RowConfig<Values>[] => [
  { rowType: 'createGoodsHeader', label: '选择' },
  {
    rowType: 'picker',
    name: 'goods',
    label: '货品名称',
    isStar: true,
    selectItem: ['熟料', '水泥', '石灰石', '粉煤灰'],
    onAdd: () => Toast.info('添加货品'),
  },
  {
    rowType: 'picker',
    name: 'contact',
    label: '联系人',
    selectItem: contacts,
    isTwo: true,
    select_a: values.contactPhone,
    // The position refers to the contacts array, which is also the selectItem list, so their order
    // must stay the same. The name is ignored as ambiguous: position 1 has the same name as
    // position 0 but another number. Both fields are written, since the row shows contact while
    // select_a follows contactPhone.
    onChange: (_, position) => {
      values.contact = contacts[position].name;
      values.contactPhone = contacts[position].contactPhone;
    },
  },
  {
    rowType: 'comPicker',
    name: 'address',
    label: '地址',
    callBack: () => Toast.info('选择地址'),
    onAdd: () => Toast.info('添加地址'),
  },
  { rowType: 'picker', name: 'none', label: '收货单位', emptyShow: '暂无收货单位' },
  {
    rowType: 'comPicker',
    name: 'driver',
    label: '司机电话',
    placeholder: '从通讯录选择',
    // The choice is made on another scene, so the result comes back through the itemClick callback
    // passed along with the push.
    callBack: () =>
      Router.push('MailList', {
        itemClick: action(({ familyName, givenName, phoneNumbers }: PhoneContact) => {
          // Family name and given name are joined without a space, followed by the first of the
          // contact's numbers. The callback runs long after this render, hence its own action
          // wrapper.
          values.driver = `${familyName}${givenName} ${phoneNumbers[0].number}`;
        }),
      }),
    onRemove: () => {
      values.driver = '';
    },
  },
  { rowType: 'picker', name: 'locked', label: '不可编辑', editable: false },
  { rowType: 'changeUri', label: '地区与时间' },
  { rowType: 'pickerAddr', name: 'area', label: '所属地区' },
  { rowType: 'bankAddr', name: 'bankArea', label: '开户地区' },
  { rowType: 'bankCity', name: 'bankCity', label: '开户城市' },
  { rowType: 'date', name: 'date', label: '有效期至', futureTime: 50, showLongTerm: true },
  { rowType: 'comTime', name: 'time', label: '装货时间', timeType: 'mi', format: 'YY-MM-DD HH:mm' },
  { rowType: 'none', label: '仅标签' },
  { rowType: 'container', name: 'containers' },
];

/** A form with every kind of row. Its sample server can refuse the input. */
export const Forms = observer(() => {
  const form = useRef<CommonRow>(null);
  // Both loads start once, after the first render, and are not awaited, so the form is on screen
  // before they finish.
  useEffect(() => {
    CommonRequest.download_city();
    BusinessSettings.initSetting();
  }, []);

  // Reads the remark when the button runs the action, so the request carries the latest text.
  // Nothing is sent yet: the service is called only when requestPromise is.
  const send = () => {
    const input = {
      contents: values.remark,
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
      <CommonRow ref={form} values={values} array={[...textRows(), ...choiceRows()]} />
      <Sample name="备注未填时，平台会拒绝">
        <SubmitButton buttonText="提交" form={form} input={() => values} action={send} />
      </Sample>
    </Page>
  );
});
