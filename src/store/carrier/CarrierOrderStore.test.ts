import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import { Toast } from '../../platform/Toast';
import { CarrierOrderStore } from './CarrierOrderStore';

const order: CarrierOrderRecord = {
  id: '1',
  unitType: 'ton',
  unitName: '吨',
  residueQty: 64,
  publicPrice: 68,
  publishUnitType: 'none',
};

afterEach(Toast.hide);

test('the form for drivers starts with the remaining quantity, in the order’s own unit', () => {
  const { setCurInfo, setPublishUnit } = CarrierOrderStore;
  const shown = () => {
    const { publishQty, inputText, publishUnit } = CarrierOrderStore;
    return `${publishQty}${publishUnit.name} ${inputText}`;
  };
  setCurInfo(order, 'public');
  expect(shown()).toBe('64吨 68');
  setPublishUnit({ name: '车', value: 'cube' });
  expect(shown()).toBe('车 ');
  setCurInfo({ ...order, publishUnitType: 'cube', publishUnitType_Text: '车' }, 'public');
  expect(shown()).toBe('车 68');
  setCurInfo(order, 'refuse');
  expect(shown()).toBe(' ');
});

test('the typed reason stays until its request has succeeded', () => {
  const refuse = () => {
    CarrierOrderStore.setCurInfo({ ...order }, 'refuse');
    return CarrierOrderStore.inputText;
  };
  refuse();
  CarrierOrderStore.setInputText('车辆 检修');
  CarrierOrderStore.onsubmit();
  expect(refuse()).toBe('车辆 检修');
  CarrierOrderStore.onsubmit()?.dealResponse(true);
  expect(refuse()).toBe('');
});

test('after a refused request, the form opens again with the new remaining quantity, or with the typed one', () => {
  const shownAfter = (residueQty: number, rest = {}) => {
    CarrierOrderStore.onsubmit();
    CarrierOrderStore.setCurInfo({ ...order, residueQty, ...rest }, 'public');
    return [CarrierOrderStore.publishQty, CarrierOrderStore.inputText];
  };
  CarrierOrderStore.setCurInfo(order, 'public');
  CarrierOrderStore.setInputText('66');
  expect(shownAfter(34)).toEqual(['34', '66']);
  CarrierOrderStore.setInputTextNum('20');
  expect(shownAfter(64)).toEqual(['20', '66']);
  // Only the answer was lost.
  expect(shownAfter(50, { scramblePlanQty: 20, publicPrice: 66 })).toEqual(['50', '66']);
  CarrierOrderStore.clearValue();
});

test('the contract must be accepted, and an offer to drivers needs a price', () => {
  const { faultOf } = CarrierOrderStore;
  CarrierOrderStore.setCurInfo({ ...order, agreementStatus: 'used' }, 'review');
  expect(faultOf()).toBe('请同意货物委托合同');
  CarrierOrderStore.setAgreenMent(true);
  expect(faultOf()).toBeUndefined();
  CarrierOrderStore.setCurInfo({ ...order, publicPrice: undefined }, 'public');
  expect(faultOf()).toBe('请输入正确的单价');
});
