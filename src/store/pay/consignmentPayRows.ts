import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { whole } from '../../model/format/UnitTexts';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import type { ConsignmentPayForm } from './ConsignmentPayForm';

const shown = { rowType: 'input', editable: false } as const;

/** The form rows for the chosen way of paying. `choosePayMode` opens the choice for an offline payment. */
export function consignmentPayRows(
  form: ConsignmentPayForm,
  choosePayMode: () => void,
): RowConfig<ConsignmentPayForm>[] {
  const { payType, payName, itemData, oilData, receiver, payMode } = form;
  const { driverId, belong } = itemData;
  const isBankCard = payType === '银行卡支付';
  const isOilCard = payType === '电子油卡支付';
  const isBalance = payType === '余额支付';
  const isOnline = payType !== '线下支付';
  const chooseReceiver = (belong?: string) => () =>
    Router.push('GetPayData', {
      driverId,
      payWay: form.getPayWay(),
      belong,
      chooseBack: form.chooseReceiver,
    });
  const ofCard = { ...shown, multiline: true, maxLength: 20, isChineseInput: true } as const;
  return [
    { ...shown, label: '应付运费(不含服务费)', name: 'copeWith', serverName: 'receivableFee', unit: '元' },
    {
      rowType: 'input',
      label: '实付运费(不含服务费)',
      name: 'actualPayment',
      serverName: 'payMoney',
      placeholder: '请输入实付运费',
      keyboardType: 'numeric',
      maxLength: 15,
      regular: NumberFormatRules.moneyNumber,
      unit: '元',
      isRequired: true,
    },
    { ...shown, label: '已付金额', name: 'payPrice', unit: '元' },
    { ...shown, label: '服务费', name: 'tax', serverName: 'taxMoney', unit: '元' },
    {
      rowType: 'picker',
      label: '支付方式',
      serverName: 'payWay',
      placeholder: '请选择支付方式',
      selectItem: LogisticsSettingStore.paymentMethod,
      select: payType,
      onChange: form.choosePayWay,
      isRequired: true,
    },
    {
      ...shown,
      label: '付款账户',
      multiline: isOilCard,
      // Two lines also before the card is loaded, so that the rows below stay where they are.
      initValue: isBalance
        ? '余额'
        : (oilData?.agentName ?? '') + (whole`附卡\n卡号：${oilData?.cardNum}` || '\n'),
      hideRow: !isBalance && !isOilCard,
    },
    {
      rowType: 'comPicker',
      label: '收款账户',
      serverName: 'reveiverCardId',
      placeholder: '请选择收款账户',
      select: payName,
      callBack: chooseReceiver(belong),
      isRequired: true,
      hideRow: !isBalance,
    },
    {
      rowType: 'comPicker',
      label: '收款银行卡',
      serverName: 'realReceiverName',
      placeholder: '请选择收款银行卡',
      select: payName,
      callBack: chooseReceiver(),
      isRequired: true,
      hideRow: !isBankCard && !isOilCard,
    },
    {
      ...ofCard,
      label: '开户行名称',
      initValue: receiver?.openedBankNodeName ?? '',
      hideRow: !isBankCard || (!!receiver && !receiver.openedBankNodeName),
    },
    {
      ...ofCard,
      label: '开卡人姓名',
      initValue: receiver?.holderName ?? '',
      hideRow: !isBankCard || (!!receiver && !receiver.holderName),
    },
    {
      rowType: 'comPicker',
      label: '付款方式',
      serverName: 'payWayCode',
      placeholder: '请选择付款方式',
      select: payMode?.label ?? '',
      callBack: choosePayMode,
      isRequired: true,
      hideRow: isOnline,
    },
    {
      rowType: 'comTime',
      label: '支付时间',
      name: 'paymentTime',
      serverName: 'payDate',
      placeholder: '请选择时间',
      timeType: 'd',
      format: 'YY/MM/DD',
      isRequired: true,
      hideRow: isOnline,
    },
    {
      rowType: 'input',
      label: '财务记账号',
      name: 'financeNumber',
      serverName: 'bankTradeNo',
      placeholder: '请填写财务记账号',
      keyboardType: 'numeric',
      maxLength: 100,
      isRequired: true,
      hideRow: isOnline,
    },
    {
      rowType: 'input',
      label: '备注',
      name: 'remarks',
      serverName: 'remark',
      placeholder: '请输入备注',
      maxLength: 50,
      multiline: true,
      isChineseInput: true,
    },
  ];
}
