import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { createRef } from 'react';
import { CommonRow } from './CommonRow';
import type { FieldRow, RowChange, RowConfig } from './RowConfig';

function check(...array: RowConfig[]) {
  const form = createRef<CommonRow>();
  render(<CommonRow ref={form} array={array} />);
  let passed: boolean | undefined;
  act(() => {
    passed = form.current?.checkParam();
  });
  return passed || screen.queryByRole('alert')?.props.children || 'no message';
}

const phone: FieldRow = { rowType: 'input', label: '电话', submitTip: '请输入正确的电话' };

test.each<[string, true | string, RowConfig[]]>([
  ['a form without rows fails', 'no message', []],
  ['an optional row may be empty', true, [phone]],
  ['a required row needs a value', '请输入正确的电话', [{ ...phone, isRequired: true }]],
  [
    'without a message, the placeholder is shown',
    '必填',
    [{ rowType: 'picker', isRequired: true, placeholder: '必填' }],
  ],
  [
    'the first error is shown',
    '甲',
    [
      phone,
      { rowType: 'input', isRequired: true, submitTip: '甲' },
      { rowType: 'input', isRequired: true, submitTip: '乙' },
    ],
  ],
  ['hidden rows are not checked', true, [{ ...phone, isRequired: true, hideRow: true }]],
  ['headers are not checked', true, [{ rowType: 'createGoodsHeader', label: '甲' }]],
  ['a password is checked', true, [{ rowType: 'pwdInput', isRequired: true, initValue: '1' }]],
  [
    'without message and placeholder, the label is shown',
    '请选择车辆',
    [{ rowType: 'picker', isRequired: true, label: '车辆' }],
  ],
  ['a check passes', true, [{ ...phone, initValue: '110', submitReg: value => value === '110' }]],
  ['a check fails', '请输入正确的电话', [{ ...phone, initValue: '110', submitReg: () => undefined }]],
  [
    'a pattern without slashes fails',
    '请输入正确的电话',
    [{ ...phone, initValue: '12a', submitReg: '^\\d+$' }],
  ],
  ['a pattern with flags passes', true, [{ ...phone, initValue: 'AB', submitReg: '/^[a-z]+$/i' }]],
  ['a pattern also checks an empty value', '请输入正确的电话', [{ ...phone, submitReg: '/^\\d+$/' }]],
  ['a check by the form fails', '请输入正确的电话', [{ ...phone, initValue: '1', submitReg: false }]],
  [
    'an area is checked as one text with all names',
    true,
    [
      {
        rowType: 'pickerAddr',
        select: ['北京市', '北京市', '朝阳区'],
        submitReg: value => value === '北京市北京市朝阳区',
      },
    ],
  ],
])('%s', (_case, outcome, rows) => {
  expect(check(...rows)).toBe(outcome);
});

const FORM = { plate: '鄂A12345', owner: '', weight: '' };
const marks = () => screen.queryAllByRole('alert').map(mark => mark.props.children);

test('shows the errors of the server in their rows, also in hidden ones, until the value changes', () => {
  const values = observable({ ...FORM });
  const form = createRef<CommonRow>();
  render(
    <CommonRow
      ref={form}
      values={values}
      array={[
        { rowType: 'input', name: 'plate', label: '车牌' },
        { rowType: 'createGoodsHeader', label: '货主' },
        { rowType: 'input', name: 'owner', label: '货主', serverName: 'order.weight' },
        { rowType: 'input', name: 'weight', label: '重量', serverName: 'order.weight', hideRow: true },
      ]}
    />,
  );
  const refused = ['Plate', 'Order[0].Weight', 'Other'].map(name => ({
    MemberNames: [name],
    ErrorMessage: `${name} 有误`,
  }));
  act(() => expect(form.current?.takeErrors(refused)).toEqual(['Other 有误']));
  expect(marks()).toEqual(['车牌 有误', '货主 有误', '重量 有误']);

  fireEvent.changeText(screen.getByLabelText('重量'), '9');
  expect(values.weight).toBe('9');
  expect(marks()).toEqual(['车牌 有误', '货主 有误']);

  // The value can also change without the row, for example on another screen.
  act(() => runInAction(() => Object.assign(values, { plate: '鄂B' })));
  expect(marks()).toEqual(['货主 有误']);
});

test('a form may correct an edit, even back to the old value', () => {
  const values = observable({ ...FORM, weight: '100' });
  const atMost100 = (...[name, value]: RowChange<typeof FORM>) => {
    if (name === 'weight' && Number(value) > 100) values.weight = '100';
  };
  render(
    <CommonRow
      values={values}
      array={[{ rowType: 'input', name: 'weight', label: '重量' }]}
      valueChangedHandler={atMost100}
    />,
  );
  const field = screen.getByLabelText('重量');
  fireEvent.changeText(field, '1005');
  expect(field.props.value).toBe('100');
  fireEvent.changeText(field, '10');
  expect(field.props.value).toBe('10');
});

test('a row without a value from the form keeps its own text', () => {
  const heard: string[] = [];
  render(
    <CommonRow
      array={[
        {
          rowType: 'inputCode',
          label: '验证码',
          shouldStartCountdown: () => {},
          onChange: code => heard.push(code),
        },
      ]}
    />,
  );
  fireEvent.changeText(screen.getByLabelText('验证码'), '123456');
  expect([screen.getByLabelText('验证码').props.value, ...heard]).toEqual(['123456', '123456']);
});

test('a wheel closes when its own form is removed, not when another one is', () => {
  const formsOf = (...labels: string[]) => (
    <>
      {labels.map(label => (
        <CommonRow key={label} array={[{ rowType: 'picker', label, selectItem: ['甲'] }]} />
      ))}
    </>
  );
  const { rerender } = render(formsOf('车辆', '司机'));
  fireEvent.press(screen.getByLabelText('司机'));
  rerender(formsOf('司机'));
  expect(WheelPicker.wheel?.title).toBe('司机');
  rerender(formsOf());
  expect(WheelPicker.wheel).toBeUndefined();
});

function EndView({ name, onDraw }: { name: string; onDraw: (name: string) => void }) {
  onDraw(name);
  return null;
}

test.each([
  ['that read their fields', false, []],
  ['that the form builds anew with their values', true, ['plate']],
])('a keystroke draws one of the rows %s, and the others run the newest actions', (_, isRebuilt, again) => {
  const values = observable({ ...FORM });
  const pressed: string[] = [];
  const drawn = jest.fn();
  const Form = observer(() => {
    const plate = isRebuilt && values.plate;
    const rowOf = (name: keyof typeof FORM) => ({
      name,
      label: name,
      endView: <EndView name={name} onDraw={drawn} />,
    });
    return (
      <CommonRow
        values={values}
        array={[
          { ...rowOf('plate'), rowType: 'input', initValue: plate || undefined },
          { ...rowOf('owner'), rowType: 'input' },
          { ...rowOf('weight'), rowType: 'comPicker', callBack: () => pressed.push(plate || values.plate) },
        ]}
      />
    );
  });
  render(<Form />);
  const before = screen.getByLabelText('owner').props;
  fireEvent.changeText(screen.getByLabelText('plate'), '鄂B');
  expect(screen.getByLabelText('owner').props).toBe(before);
  expect(drawn.mock.calls.flat()).toEqual(['plate', 'owner', 'weight', ...again]);
  fireEvent.press(screen.getByLabelText('weight'));
  expect(pressed).toEqual(['鄂B']);
});

test('wrong row types, wrong field names and values of a wrong type do not compile', () => {
  interface Values {
    weight: string;
    isPaid: boolean;
  }
  const rows: RowConfig<Values>[] = [
    { rowType: 'input', name: 'weight', label: '重量' },
    // @ts-expect-error
    { rowType: 'inputt', name: 'weight', label: '重量' },
    // @ts-expect-error
    { rowType: 'input', name: 'wieght', label: '重量' },
    // @ts-expect-error
    { rowType: 'picker', name: 'isPaid', label: '已付' },
    // @ts-expect-error
    { rowType: 'picker', name: 'weight', maxLength: 3 },
  ];
  const hear = (...[name, value]: RowChange<Values>) => (name === 'isPaid' ? !value : value.length);
  expect([rows.length, hear('isPaid', false, 0), hear('weight', '12', 0)]).toEqual([5, true, 2]);
});

test('of two fields that are touched on a slow line, only the last one opens its wheel', async () => {
  const answers: ((items: string[]) => void)[] = [];
  const loadItems = () => new Promise<string[]>(resolve => answers.push(resolve));
  render(
    <CommonRow
      array={['提货单位', '收货单位'].map(label => ({ rowType: 'picker', label, loadItems, onChange() {} }))}
    />,
  );
  fireEvent.press(screen.getByLabelText('提货单位'));
  fireEvent.press(screen.getByLabelText('收货单位'));
  for (const answer of answers.reverse()) await act(async () => answer(['青岛港']));
  expect(WheelPicker.wheel?.title).toBe('收货单位');
});

test('a wheel that loads slowly does not open while the user types in another field', async () => {
  let answer = (_: string[]) => {};
  const loadItems = () => new Promise<string[]>(resolve => (answer = resolve));
  render(
    <CommonRow
      array={[
        { rowType: 'picker', label: '提货单位', loadItems, onChange() {} },
        { rowType: 'input', label: '备注' },
      ]}
    />,
  );
  fireEvent.press(screen.getByLabelText('提货单位'));
  fireEvent(screen.getByLabelText('备注'), 'focus');
  await act(async () => answer(['青岛港']));
  expect(WheelPicker.wheel).toBeUndefined();
});
