/*
 * Draws a dispatch form whose rows are derived from one observable object. Editing changes values;
 * the observer then renders again and calls rows() anew, which decides afresh which rows are
 * hidden. Both buttons at the bottom share the form ref and the same input, and differ only in
 * text, style and the toast of their action.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react';
import { useRef } from 'react';
import { ActionButton } from '../components/buttons/ActionButton';
import { DividerLine } from '../components/DividerLine';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../components/forms/FormScroll';
import { BottomBar } from '../components/frame/BottomBar';
import { NavigationBar } from '../components/frame/NavigationBar';
import { InfoGrid } from '../components/order/InfoGrid';
import { NoticeBar } from '../components/order/NoticeBar';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { NumberFormatRules } from '../model/format/NumberFormatRules';
import { Toast } from '../platform/Toast';

/**
 * The answer is stored as this very text, and the hideRow conditions compare with 否, so a change
 * of wording must be made in both places.
 */
const YES_NO = ['是', '否'];

/**
 * Created once for the module, so entries remain when the page is closed and opened again. The
 * starting total matches the other numbers, 32 × 65 = 2080.00, but it is an ordinary input row and
 * no code in this module recalculates it.
 */
const values = observable({
  driver: '周大勇',
  car: '鲁A7K562  32吨',
  trailer: '',
  weight: '32',
  price: '65',
  total: '2080.00',
  isPrePay: '是',
  payWay: '余额支付',
  preMoney: '500',
  comment: '',
});

/**
 * Common part of the three required number rows. Without as const, rowType would widen to string
 * and no longer select the input variant of RowConfig.
 */
const number = { rowType: 'input', keyboardType: 'numeric', isStar: true, isRequired: true } as const;

/**
 * A function rather than a constant, because hideRow must be worked out on each render. Called
 * inside the observer, its reads of driver and isPrePay are tracked. With isPrePay at 是 both
 * payment rows show; at 否 both are hidden, while payWay and preMoney keep their values.
 */
const rows = (): RowConfig<typeof values>[] => [
  {
    rowType: 'comPicker',
    name: 'driver',
    label: '司机',
    isStar: true,
    isRequired: true,
    // Filling in the driver also brings back the note row below, whose hideRow depends on this
    // field.
    callBack: () => {
      values.driver = '周大勇';
    },
    // An empty string stands for no driver, which hides the note row as well.
    onRemove: () => {
      values.driver = '';
    },
  },
  {
    rowType: 'view',
    view: <Text style={styles.note}>该司机当月在平台：余额收款8640元 线下收款600元</Text>,
    hideRow: !values.driver,
  },
  {
    rowType: 'comPicker',
    name: 'car',
    label: '车辆',
    isStar: true,
    isRequired: true,
    callBack: () => {
      values.car = '鲁A7K562  32吨';
    },
    onRemove: () => {
      values.car = '';
    },
  },
  { rowType: 'comPicker', name: 'trailer', label: '挂车' },
  { ...number, name: 'weight', label: '分配数量', unit: '吨', regular: NumberFormatRules.weightNumber },
  { ...number, name: 'price', label: '运输单价', unit: '元/吨', regular: NumberFormatRules.moneyNumber },
  { ...number, name: 'total', label: '预估总价', unit: '元', regular: NumberFormatRules.moneyNumber },
  { rowType: 'picker', name: 'isPrePay', label: '是否预付', selectItem: YES_NO },
  {
    rowType: 'picker',
    name: 'payWay',
    label: '付款方式',
    selectItem: ['余额支付', '电子油卡支付'],
    hideRow: values.isPrePay === '否',
  },
  {
    rowType: 'input',
    name: 'preMoney',
    label: '预付金额',
    unit: '元',
    keyboardType: 'numeric',
    hideRow: values.isPrePay === '否',
  },
  { rowType: 'input', name: 'comment', label: '备注', placeholder: '请输入备注', multiline: true },
];

/** A sample page with a typical form. */
export const DispatchForm = observer(() => {
  // The link between the rows and the buttons: CommonRow fills the ref when it mounts, and both
  // buttons receive the ref object itself, so they can read the current form later.
  const form = useRef<CommonRow>(null);
  return (
    <>
      <NavigationBar title="添加派车" />
      <FormScroll>
        <InfoGrid
          title="承运信息"
          source={[
            { title: '承运单号', value: 'CY202612220019' },
            { title: '货物信息', value: 'P.O 42.5 散装水泥 | 320吨 | 65.00元/吨' },
          ]}
        />
        <NoticeBar yellowBackgroundText="剩余192吨，可调度160吨，可抢32吨。" />
        <DividerLine thickness={8} />
        <CommonRow ref={form} values={values} array={rows()} />
      </FormScroll>
      <BottomBar>
        <ActionButton
          text="提交并再派一单"
          form={form}
          input={() => values}
          action={() => Toast.success('再派一单')}
        />
        <ActionButton
          type="main"
          text="提交"
          form={form}
          input={() => values}
          action={() => Toast.success('派车成功')}
        />
      </BottomBar>
    </>
  );
});

const styles = Styles.create({
  note: {
    paddingVertical: 9,
    paddingLeft: 96,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: '#f2f2f2',
    backgroundColor: 'white',
    color: '#999',
    fontSize: 11,
  },
});
