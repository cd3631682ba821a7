import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { showUnitNameText } from '../../model/format/UnitTexts';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { CommonRequest } from '../../model/settings/CommonRequest';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { PayStore } from '../pay/PayStore';
import { DispathStore } from './DispathStore';
import { payNames } from './dispatchForm';

const number = { rowType: 'input', keyboardType: 'numeric' } as const;

/** The rows of the dispatch form. Their values are in `DispathStore`, and edits go to `DispathStore.onChangeText`. */
export function dispatchRows({ priceLength = 7 } = {}): RowConfig[] {
  const {
    dataSource: order,
    selectDriver,
    getSelectCarInfo,
    getSelectTruckInfo,
    weight,
    unitPrice,
    totlePrice,
    isPrePay,
    isPrepaid,
    arrivalNode,
    payName,
    preMoney,
    comment,
  } = DispathStore;
  const { estimateWeightNumber, moneyNumber } = NumberFormatRules;
  const isByCar = order.unitType === 'cube';
  return [
    {
      rowType: 'comPicker',
      name: 'driver',
      serverName: 'truckList.driverName',
      label: '司机',
      placeholder: '请选择司机',
      isStar: true,
      isRequired: true,
      select: selectDriver.driverName ?? '',
      callBack: DispathStore.ChooseDriver,
      onRemove: DispathStore.clearDriver,
    },
    {
      rowType: 'comPicker',
      name: 'car',
      serverName: 'truckList.plateNumber',
      label: '车辆',
      placeholder: '请选择车辆',
      isStar: true,
      isRequired: true,
      select: getSelectCarInfo,
      callBack: () => DispathStore.ChooseCar(true),
      onRemove: () => DispathStore.clearCar(true),
    },
    {
      rowType: 'comPicker',
      name: 'truck',
      serverName: 'truckList.trailerPlateNumber',
      label: '挂车',
      placeholder: '选填',
      select: getSelectTruckInfo,
      callBack: () => DispathStore.ChooseCar(false),
      onRemove: () => DispathStore.clearCar(false),
    },
    {
      ...number,
      name: 'weight',
      serverName: 'truckList.planQty',
      label: '分配数量',
      placeholder: '请分配数量',
      isStar: true,
      isRequired: true,
      unit: showUnitNameText(order, order.unitType_Text),
      maxLength: 10,
      regular: estimateWeightNumber,
      initValue: weight,
      hideRow: isByCar,
    },
    {
      ...number,
      name: 'price',
      serverName: 'truckList.price',
      label: '运输单价',
      placeholder: '运费单价',
      isStar: true,
      isRequired: true,
      submitReg: text => Number(text) > 0,
      submitTip: '运输单价无效！',
      unit: order.priceUnit_txt,
      maxLength: priceLength,
      regular: moneyNumber,
      initValue: unitPrice,
    },
    {
      ...number,
      name: 'totlePrice',
      serverName: 'truckList.total',
      label: '预估总价',
      placeholder: '预估总价',
      isStar: true,
      isRequired: true,
      unit: '元',
      maxLength: 20,
      regular: moneyNumber,
      initValue: totlePrice,
      hideRow: isByCar,
    },
    {
      rowType: 'picker',
      name: 'isPrePay',
      serverName: 'truckList.isPrePay',
      label: '是否预付',
      placeholder: '请选择是否预付',
      selectItem: ['是', '否'],
      select: isPrePay ? '是' : '否',
      hideRow: !PayStore.isOpenPay,
    },
    {
      rowType: 'picker',
      name: 'payWay',
      label: '付款方式',
      placeholder: '请选择付款方式',
      selectItem: payNames,
      select: payName,
      hideRow: !isPrepaid,
    },
    {
      rowType: 'picker',
      name: 'arrivalNode',
      label: '到账时间',
      placeholder: '请选择到账时间',
      selectItem: GlobalDataUtils.getEnums() && GlobalDataUtils.getPreArrivalNodeEnum(),
      loadItems: async () => {
        await CommonRequest.getEnums();
        return GlobalDataUtils.getPreArrivalNodeEnum();
      },
      select: arrivalNode.label ?? '',
      hideRow: !isPrepaid,
    },
    {
      ...number,
      name: 'preMoney',
      label: '预付金额',
      placeholder: '预付金额',
      unit: '元',
      maxLength: 20,
      regular: moneyNumber,
      initValue: preMoney,
      hideRow: !isPrepaid,
    },
    {
      rowType: 'input',
      name: 'comment',
      serverName: 'comment',
      label: '备注',
      placeholder: '请输入备注',
      maxLength: 200,
      multiline: true,
      isChineseInput: true,
      initValue: comment,
      hideRow: !PayStore.isOpenPay,
    },
    {
      rowType: 'container',
      name: 'container',
      serverName: 'orderDetails.container',
      onClear: DispathStore.onClear,
      hideRow: !PayStore.isOpenPay || !AuthFieldSettingStore.IsOpenConteiner,
    },
  ];
}
