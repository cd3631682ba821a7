import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { type Fault, passes } from '../../model/checks/passes';
import { showUnitNameText } from '../../model/format/UnitTexts';
import { Toast } from '../../platform/Toast';
import { PayCenterRouter } from '../pay/PayCenterRouter';
import type { DispatchForm } from './dispatchForm';

/** The possible errors in truck and load. The first one is shown. */
function truckFaults(form: DispatchForm, isRestLimit: boolean): Fault[] {
  const { dataSource: order, selectDriver, selectCar, weight, unitPrice, containerList } = form;
  const { unitType, proportion, residueQty = 0 } = order;
  const unit = showUnitNameText(order, order.unitType_Text);
  const limit = CardDataBuilder.getInputLimit(unitType, proportion);
  const quantity = Number(weight);
  const price = Number(unitPrice);
  const isByCar = unitType === 'cube';
  return [
    [!order.id, '请等待数据获取完成'],
    [!selectDriver.driverId, '请选择司机'],
    [!selectCar.carId, '请选择车辆'],
    [!isByCar && !weight, '请填写分配数量！'],
    [!isByCar && !(quantity > 0 && quantity <= limit), `请输入正确分配数量(0<数量<=${limit}${unit})`],
    [!isByCar && isRestLimit && quantity > residueQty, `派车不能超过剩余${unit}数，请重新输入`],
    [unitType === 'ton' && price >= 10000, '运输单价不能大于9999.99元，请重新输入！'],
    [isByCar && price > 100000000, '运输单价不能大于100000000元！'],
    [!(price > 0), '运输单价无效！'],
    [
      containerList.some(({ containerType, containerNum }) => !containerType !== !containerNum),
      '请补全集装箱的类型和数量',
    ],
  ];
}

function prepaymentFaults(form: DispatchForm): Fault[] {
  const { dataSource, arrivalNode, preMoney, totlePrice, unitPrice } = form;
  const money = Number(preMoney);
  const isByCar = dataSource.unitType === 'cube';
  return [
    [!arrivalNode.value, '请选择到账时间'],
    [!preMoney, '请输入预付款金额'],
    [!(money > 0), '预付款金额必须大于0'],
    [!isByCar && money > Number(totlePrice), '预付款金额不能大于预估总价'],
    [isByCar && money > Number(unitPrice), '预付款金额不能大于运输单价'],
    [!PayCenterRouter.isChannelKnown, '请等待数据获取完成'],
    [!PayCenterRouter.getNodeJurisdiction('supportPrePay'), '当前渠道不支持预付!'],
  ];
}

/**
 * Checks the form. If something is wrong, a toast says so. `isRestLimit`: the quantity must not exceed the remaining
 * one.
 */
export const checkDispatch = (form: DispatchForm, { isRestLimit }: { isRestLimit: boolean }) =>
  passes(truckFaults(form, isRestLimit), Toast.info) &&
  (!form.isPrepaid || passes(prepaymentFaults(form), Toast.show));
