import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { createRef } from 'react';
import { CommonRow } from './CommonRow';
import type { RowConfig } from './RowConfig';

function check(...array: RowConfig[]) {
  const form = createRef<CommonRow>();
  render(<CommonRow ref={form} array={array} />);
  let passed: boolean | undefined;
  act(() => {
    passed = form.current?.checkParam();
  });
  return passed || screen.queryByRole('alert')?.props.children || 'no message';
}

const phone: RowConfig = { rowType: 'input', label: '电话', submitTip: '请输入正确的电话' };

test.each<[string, true | string, RowConfig[]]>([
  ['a form without rows fails', 'no message', []],
  ['what is not required may be empty', true, [phone]],
  ['a required row needs a value', '请输入正确的电话', [{ ...phone, isRequired: true }]],
  [
    'the placeholder stands in for a missing message',
    '必填',
    [{ rowType: 'picker', isRequired: true, placeholder: '必填' }],
  ],
  [
    'the first fault counts',
    '甲',
    [
      phone,
      { rowType: 'input', isRequired: true, submitTip: '甲' },
      { rowType: 'input', isRequired: true, submitTip: '乙' },
    ],
  ],
  ['hidden rows are not tested', true, [{ ...phone, isRequired: true, hideRow: true }]],
  ['nor are headers', true, [{ rowType: 'createGoodsHeader', isRequired: true, submitTip: '甲' }]],
  ['a check passes', true, [{ ...phone, initValue: '110', submitReg: value => value === '110' }]],
  ['a check fails', '请输入正确的电话', [{ ...phone, initValue: '110', submitReg: () => undefined }]],
  ['a bare pattern fails', '请输入正确的电话', [{ ...phone, initValue: '12a', submitReg: '^\\d+$' }]],
  ['a pattern with flags passes', true, [{ ...phone, initValue: 'AB', submitReg: '/^[a-z]+$/i' }]],
  ['a rule holds for an empty value too', '请输入正确的电话', [{ ...phone, submitReg: '/^\\d+$/' }]],
  ['the form tested it itself', '请输入正确的电话', [{ ...phone, initValue: '1', submitReg: false }]],
  [
    'an area is tested as its names in a row',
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

class Store {
  values: Record<string, string> = { plate: '鄂A12345', owner: '', weight: '' };
  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }
  set(name: string, value: string) {
    this.values[name] = value;
  }
}

test('marks of the server find their rows, bring hidden ones into view and go when their row is edited', () => {
  const store = new Store();
  const form = createRef<CommonRow>();
  const Form = observer(() => (
    <CommonRow
      ref={form}
      valueChangedHandler={store.set}
      array={['plate', 'owner', 'weight'].map(name => ({
        rowType: 'input',
        name,
        label: name,
        serverName: name === 'owner' ? 'weight' : name,
        hideRow: name === 'weight',
        initValue: store.values[name],
      }))}
    />
  ));
  render(<Form />);
  const marks = () => screen.queryAllByRole('alert').map(mark => mark.props.children);

  act(() =>
    form.current?.showServerState([
      { serverName: 'plate', name: 'plate', errMsg: '车牌已存在' },
      { serverName: 'weight', name: 'owner', errMsg: '重量不符' },
      { serverName: 'weight', name: 'weight', errMsg: '重量超限' },
    ]),
  );
  expect(marks()).toEqual(['车牌已存在', '重量超限', '重量超限']);

  fireEvent.changeText(screen.getByLabelText('weight'), '9');
  expect(screen.getByLabelText('weight').props.value).toBe('9');
  expect(marks()).toEqual(['车牌已存在', '重量超限']);

  fireEvent.changeText(screen.getByLabelText('plate'), '');
  expect(marks()).toEqual(['重量超限']);
});

function EndView({ name, onDraw }: { name: string; onDraw: (name: string) => void }) {
  onDraw(name);
  return null;
}

test('a keystroke draws one row again, and the other rows still run the newest actions', () => {
  const store = new Store();
  const pressed: string[] = [];
  const drawn = jest.fn();
  const Form = observer(() => {
    const { plate } = store.values;
    return (
      <CommonRow
        valueChangedHandler={store.set}
        array={['plate', 'owner', 'weight'].map(name => ({
          rowType: name === 'weight' ? 'comPicker' : 'input',
          name,
          label: name,
          initValue: store.values[name],
          selectItem: [{ id: 1 }],
          callBack: () => pressed.push(plate),
          endView: <EndView name={name} onDraw={drawn} />,
        }))}
      />
    );
  });
  render(<Form />);
  const owner = screen.getByLabelText('owner');
  const before = owner.props;
  fireEvent.changeText(screen.getByLabelText('plate'), '鄂B');
  expect(screen.getByLabelText('owner').props).toBe(before);
  expect(drawn.mock.calls.flat()).toEqual(['plate', 'owner', 'weight', 'plate']);
  fireEvent.press(screen.getByLabelText('weight'));
  expect(pressed).toEqual(['鄂B']);
});
