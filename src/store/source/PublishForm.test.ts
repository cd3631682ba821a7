import { runInAction } from 'mobx';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { publishUnits } from '../../model/settings/publishUnits';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Toast } from '../../platform/Toast';
import { PublishForm } from './PublishForm';

const source: SourceOrderRecord = {
  id: 'source-1',
  assignMode: 'bidding',
  runStatus: 'unpublished',
  unitType: 'ton',
  unitType_Text: '吨',
  unitName: '吨',
};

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

test('goods that are weighed can go by the car, in a quantity of its own', async () => {
  const labels = { ton: '吨', cube: '车', square: '方', other: '其他' };
  const items = Object.entries(labels).map(([value, label]) => ({ value, label }));
  await StorageUtil.saveObjectData(StorageKeys.all_enums, [{ type: 'GoodsUnitTypeEnum', items }]);
  const units = await publishUnits(source);
  expect(units.map(({ name }) => name)).toEqual(['吨', '车']);
  expect(await publishUnits({ unitType: 'other', unitType_Text: '其他' })).toEqual([]);

  const form = new PublishForm('source-1', source);
  runInAction(() => Object.assign(form, { units }));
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
