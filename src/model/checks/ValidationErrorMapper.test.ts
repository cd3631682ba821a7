/*
 * Gives server errors and form rows to `dealCatch` and checks which rows are marked, with what
 * text, and which messages are left over. A row with exactly the error's field takes precedence
 * over one that merely ends in it, and input that is not an array yields nothing.
 */
import { ValidationErrorMapper } from './ValidationErrorMapper';

/**
 * `price` occurs both alone and inside `truckList`, and `registerDate` twice, to test precedence
 * and shared fields. The last row has no `serverName`, so its `name` is used for matching.
 */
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

// Field names match regardless of case: "Items[2].PlanQty" becomes "items.planqty", which ends in
// ".planqty" and so finds row 1.
test.each<[string, unknown, [name: string, text: string][], string[]]>([
  ['one field of the form', [error('PlanQty 不能为空', 'PlanQty')], [['1', '计划数量 不能为空']], []],
  ['two fields: the first one gets it', [error('超出范围', 'PlanQty', 'Price')], [['1', '超出范围']], []],
  [
    'a field that two rows show',
    [error('RegisterDate无效', 'RegisterDate')],
    [
      ['5', '注册日期无效'],
      ['6', '有效期无效'],
    ],
    [],
  ],
  ['a field inside a record', [error('Total 太大', 'Total')], [['4', '总价 太大']], []],
  ['a field inside a list', [error('Price 太大', 'TruckList[0].Price')], [['3', '运费 太大']], []],
  [
    'a record that the form does not name',
    [error('Items[2].PlanQty 太大', 'Items[2].PlanQty')],
    [['1', '计划数量 太大']],
    [],
  ],
  ['a field that the form and its list both have', [error('Price 太大', 'Price')], [['2', '单价 太大']], []],
  [
    'fields that the form does not show',
    [error('TenantId 无效', 'TenantId'), error('无名'), { MemberNames: ['Id'] }],
    [],
    ['TenantId 无效', '无名', '呀，出了一点小状况!'],
  ],
  ['an error that the user has already seen', [error('')], [], ['']],
  ['an exception', new Error('offline'), [], []],
  ['no error', undefined, [], []],
])('shows the error on the right rows: %s', (_, errors, marks, others) => {
  const placed = ValidationErrorMapper.dealCatch(errors, rows);
  expect([...placed.marks].map(([row, message]) => [row.name, message])).toEqual(marks);
  expect(placed.others).toEqual(others);
});
