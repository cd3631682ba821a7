import { runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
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

test('quantity, price and total update each other, starting from 0', () => {
  const form = new PublishForm('source-1', source);
  const shown = () => [form.quantity, form.price, form.total].join(' ');
  type(form, 'quantity', '12');
  type(form, 'price', '10.5');
  expect(shown()).toBe('12 10.5 126.00');
  type(form, 'price', '');
  expect(shown()).toBe('12  0');
  type(form, 'quantity', '3');
  type(form, 'total', '100');
  expect(shown()).toBe('3 33.33 100');
});

test('goods in tons can also be offered by the car, with a quantity in cars', async () => {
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

// Each case: the load on the platform after a lost answer, and whether it counts as published.
test.each<[Partial<SourceOrderRecord>, isPublished: boolean | undefined]>([
  [{ runStatus: 'unpublished' }, undefined],
  [{ publishQty: 60, adPrice: 80 }, true],
  [{ publishQty: 60, adPrice: 85 }, false],
  [{ publishQty: 60, adPrice: 80, publishUnitType_Text: '车' }, false],
])('after a lost answer, a load with %j counts as published: %s', async (now, isPublished) => {
  const detail = { ...source, runStatus: 'bidding', ...now } as SourceOrderRecord;
  jest.spyOn(BillReview.getSourceOrderService(), 'getDetail').mockResolvedValue(detail);
  const form = new PublishForm('source-1', source);
  type(form, 'quantity', '60');
  type(form, 'price', '80');
  const attempt = form.publish(() => {})?.lookUp?.();
  if (isPublished === false)
    await expect(attempt).rejects.toMatchObject([{ ErrorMessage: '该货源已发布，请返回核对' }]);
  else expect(await attempt).toBe(isPublished);
});

test('a press waits for the load, and asks for it again after an error', async () => {
  const read = jest.spyOn(BillReview.getSourceOrderService(), 'getDetail').mockRejectedValue([]);
  const form = new PublishForm('source-1');
  await expect(form.defaults()).rejects.toMatchObject([{ ErrorMessage: '请等待数据获取完成' }]);
  read.mockClear().mockResolvedValue(source);
  form.load();
  await form.defaults();
  expect(form.source).toEqual(source);
  expect(read).toHaveBeenCalledTimes(1);
});

test.each([
  ['', '请输入货物重量'],
  ['0', '货物数量必须大于0'],
  ['10000000', '分配数量不能大于9999999吨'],
  ['9999999', undefined],
])('the quantity "%s" shows "%s"', (quantity, refusal) => {
  Toast.hide();
  const form = new PublishForm('source-1', source);
  type(form, 'quantity', quantity);
  expect([form.check(), Toast.current?.text]).toEqual([!refusal, refusal]);
});
