import { Toast } from '../../platform/Toast';
import { ValidationErrorMapper } from './ValidationErrorMapper';

const rows = [
  { serverName: 'planQty', name: '1', label: '计划数量' },
  { serverName: 'price', name: '2', label: '单价' },
  { serverName: 'truckList.price', name: '3', label: '运费' },
  { serverName: 'truckList.total', name: '4', label: '总价' },
  { serverName: 'registerDate', name: '5', label: '注册日期' },
  { serverName: 'registerDate', name: '6', label: '有效期' },
  { name: '7', label: '备注' },
];
const error = (ErrorMessage: string, ...MemberNames: string[]) => ({ MemberNames, ErrorMessage });

afterEach(Toast.hide);

test.each([
  ['a field of the form', [error('PlanQty 不能为空', 'PlanQty')], [['1', '计划数量 不能为空']], undefined],
  ['the first of two names', [error('超出范围', 'PlanQty', 'Price')], [['1', '超出范围']], undefined],
  [
    'a name that two rows share',
    [error('RegisterDate无效', 'RegisterDate')],
    [
      ['5', '注册日期无效'],
      ['6', '有效期无效'],
    ],
    undefined,
  ],
  ['a field inside a record', [error('Total 太大', 'Total')], [], '总价 太大'],
  ['a field that stands in both', [error('Price 太大', 'Price')], [], '运费 太大'],
  [
    'two inner fields',
    [error('Total 太大', 'Total'), error('Price 太大', 'Price')],
    [],
    '运费 太大\n总价 太大',
  ],
  ['a field that nobody shows', [error('TenantId 无效', 'TenantId'), error('无名')], [], undefined],
  ['no list at all', new Error('offline'), [], undefined],
  ['nothing', undefined, [], undefined],
])('places an error on %s', (_, errors, marks, toast) => {
  const placed = ValidationErrorMapper.dealCatch(errors, rows);
  expect(placed.map(({ name, errMsg }) => [name, errMsg])).toEqual(marks);
  expect(Toast.current?.text).toBe(toast);
});
