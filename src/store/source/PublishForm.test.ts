import { runInAction } from 'mobx';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { Toast } from '../../platform/Toast';
import { CreateSourceStore } from './CreateSourceStore';
import { PublishForm } from './PublishForm';

const source: SourceOrderRecord = {
  id: 'source-1',
  assignMode: 'bidding',
  runStatus: 'unpublished',
  unitType: 'ton',
  unitType_Text: '吨',
  unitName: '吨',
};

beforeAll(() =>
  runInAction(() => {
    const units = { ton: '吨', cube: '车', square: '方' };
    CreateSourceStore.goodsUnitList = Object.entries(units).map(([value, name]) => ({
      value,
      name,
      label: name,
    }));
  }),
);
afterAll(Toast.hide);

const type = (form: PublishForm, field: 'quantity' | 'price' | 'total', text: string) =>
  runInAction(() => {
    form[field] = text;
    form.balance(field);
  });

test('quantity, price and total follow each other, from the 0 that stands there at first', () => {
  const form = new PublishForm('source-1', source);
  const shown = () => [form.quantity, form.price, form.total].join(' ');
  type(form, 'quantity', '12');
  type(form, 'price', '010.5');
  expect(shown()).toBe('12 10.5 126.00');
  type(form, 'price', '');
  expect(shown()).toBe('12  0');
  type(form, 'quantity', '3');
  type(form, 'total', '100');
  expect(shown()).toBe('3 33.33 100');
});

test('goods that are weighed can go by the car, in a quantity of its own', () => {
  const form = new PublishForm('source-1', source);
  expect(form.units.map(({ name }) => name)).toEqual(['吨', '车']);
  type(form, 'quantity', '60');
  form.chooseUnit('车', 1);
  expect([form.unitText, form.quantity]).toEqual(['车', '']);
});

test.each([
  ['', '请输入货物重量'],
  ['0', '货物数量必须大于0'],
  ['10000000', '分配数量不能大于9999999吨'],
  ['9999999', undefined],
])('of "%s" it is said: %s', (quantity, refusal) => {
  Toast.hide();
  const form = new PublishForm('source-1', source);
  type(form, 'quantity', quantity);
  expect([form.check(), Toast.current?.text]).toEqual([!refusal, refusal]);
});
