import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { Toast } from '../../../platform/Toast';
import { BaseInputText, type BaseInputTextProps } from './BaseInputText';

const digits = (text: string) => /^\d+$/.test(text);
const chinese = (text: string) => /^[一-龥]+$/.test(text);

/** Stores the field's value, as a form does. */
function Owner({ initValue, onChangeText, ...props }: BaseInputTextProps) {
  const [value, setValue] = useState(initValue);
  const change = (text: string) => {
    onChangeText?.(text);
    setValue(text);
  };
  return <BaseInputText testID="field" {...props} initValue={value} onChangeText={change} />;
}

function setup(props: BaseInputTextProps) {
  const reported: string[] = [];
  render(<Owner {...props} onChangeText={text => reported.push(text)} />);
  return { reported, field: screen.getByTestId('field') };
}

test('keeps the old text if an edit is invalid, but can always be emptied', () => {
  const { reported, field } = setup({ initValue: '12', regular: digits });
  for (const text of ['123', '123a', '']) fireEvent.changeText(field, text);
  expect(reported).toEqual(['123', '']);
  fireEvent.changeText(field, 'a');
  expect(field.props.value).toBe('');
});

test('shows pinyin letters until the characters are chosen, but never reports them', () => {
  const { reported, field } = setup({ regular: chinese, isChineseInput: true });
  for (const text of ['bei', 'bei jing']) {
    fireEvent.changeText(field, text);
    expect(field.props.value).toBe(text);
  }
  fireEvent.changeText(field, '北 京');
  fireEvent.changeText(field, '北京x');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('北京');
  expect(reported).toEqual(['北京']);
});

test.each([
  ['１３８００１３８０００', '13800138000'],
  ['\u202a+86 138 0013 8000\u202c', '13800138000'],
  ['86 138-0013-8000', '13800138000'],
  ['6222-0210-011', '62220210011'],
  // Too long: cutting it off would make another valid number.
  ['138001380001', '1'],
  ['10-20', '1'],
])('"%s", pasted into a field for phone numbers with "1" in it, makes it "%s"', (pasted, held) => {
  const { field } = setup({ initValue: '1', regular: digits, maxLength: 11 });
  fireEvent.changeText(field, pasted);
  expect(field.props.value).toBe(held);
});

test('adds a zero before a leading decimal point', () => {
  const { reported, field } = setup({ keyboardType: 'numeric', regular: NumberFormatRules.moneyNumber });
  fireEvent.changeText(field, '.');
  fireEvent.changeText(field, `${field.props.value}5`);
  fireEvent.changeText(field, '');
  fireEvent.changeText(field, '。5');
  expect(reported).toEqual(['0', '0.5', '', '0.5']);
});

test('a 0 is selected, so that the next key replaces it, but not while 0531 is typed', () => {
  const { field } = setup({ initValue: '0.00', keyboardType: 'number-pad' });
  expect(field.props.selectTextOnFocus).toBe(true);
  const focus = jest.spyOn(TextInput.prototype, 'isFocused').mockReturnValue(true);
  fireEvent.changeText(field, '0');
  expect(field.props.selectTextOnFocus).toBe(false);
  focus.mockRestore();
});

test.each([
  ['1050', '050', '2050'],
  ['7.5', '.5', '1.5'],
  ['12', '12.', '12.5'],
])('while %s is corrected, %s stays in the field, so that the next key gives %s', (...texts) => {
  const { reported, field } = setup({ keyboardType: 'numeric', regular: NumberFormatRules.moneyNumber });
  for (const text of texts) {
    fireEvent.changeText(field, text);
    expect(field.props.value).toBe(text);
    fireEvent.changeText(field, `${text}x`);
    expect(field.props.value).toBe(text);
  }
  expect(reported.at(-1)).toBe(texts[2]);
  fireEvent.changeText(field, texts[1]);
  fireEvent(field, 'blur');
  fireEvent.changeText(field, 'x');
  expect(field.props.value).toBe(String(Number(texts[1])));
});

test('a refused key brings back the value that the form has filled in', () => {
  render(<BaseInputText testID="field" initValue="12" regular={digits} />);
  screen.rerender(<BaseInputText testID="field" initValue="34" regular={digits} />);
  fireEvent.changeText(screen.getByTestId('field'), '34x');
  expect(screen.getByTestId('field').props.value).toBe('34');
});

test('a value that comes while the user begins to type is selected, so that the next key replaces it', () => {
  const select = jest.fn();
  Object.assign(TextInput.prototype, { setSelection: select });
  const focus = jest.spyOn(TextInput.prototype, 'isFocused').mockReturnValue(true);
  render(<BaseInputText testID="field" initValue="" />);
  screen.rerender(<BaseInputText testID="field" initValue="郝建业" />);
  expect(screen.getByTestId('field').props.value).toBe('郝建业');
  expect(select.mock.calls).toEqual([[0, 3]]);

  // Letters that will become characters must stay.
  screen.rerender(<BaseInputText testID="field" initValue="" regular={chinese} isChineseInput />);
  fireEvent.changeText(screen.getByTestId('field'), 'hao');
  screen.rerender(<BaseInputText testID="field" initValue="郝建业" regular={chinese} isChineseInput />);
  expect(screen.getByTestId('field').props.value).toBe('hao');
  screen.rerender(<BaseInputText testID="field" initValue="郝建" regular={chinese} isChineseInput />);
  expect(screen.getByTestId('field').props.value).toBe('郝建');
  focus.mockRestore();
});

test.each<[BaseInputTextProps, string]>([
  [{ secureTextEntry: true }, 'Hello2026'],
  [{ isChineseInput: true }, '车辆 检修'],
])('in a field with %j, only the space behind a pasted text is not reported', (props, text) => {
  const { reported, field } = setup(props);
  fireEvent.changeText(field, `${text} `);
  expect(reported).toEqual([text]);
});

test('a point in a field for whole numbers ends the typing, as the next key would make 15 of 1.5', () => {
  const blur = jest.spyOn(TextInput.prototype, 'blur');
  const { field } = setup({ keyboardType: 'number-pad' });
  for (const text of ['1', '1.']) fireEvent.changeText(field, text);
  expect([field.props.value, blur.mock.calls.length]).toEqual(['1', 1]);
  blur.mockRestore();
});

test.each([
  ['6222-0000', '6222-000'],
  ['622200001', '22200001'],
])('the wrong saved value %s can be shortened to %s, but not typed', (saved, shorter) => {
  const { reported, field } = setup({ initValue: saved, keyboardType: 'number-pad', maxLength: 7 });
  for (const text of [`${saved}1`, shorter, saved]) fireEvent.changeText(field, text);
  expect(reported).toEqual([shorter]);
});

const capacity = {
  keyboardType: 'numeric',
  regular: NumberFormatRules.weightNumber,
  limitFactor: NumberFormatRules.weightFactor,
} as const;

test.each<[typed: string, BaseInputTextProps, refusal: string | undefined]>([
  ['1.', { keyboardType: 'number-pad' }, '请输入整数'],
  ['12a', { keyboardType: 'number-pad', secureTextEntry: true }, '请输入数字'],
  ['238', { keyboardType: 'number-pad', regular: text => !text.startsWith('2') }, '无法输入“238”'],
  ['12345', { keyboardType: 'number-pad', maxLength: 4 }, '最多输入4位'],
  ['12.345', { keyboardType: 'numeric', regular: NumberFormatRules.moneyNumber }, '无法输入“12.345”'],
  ['12.34', { keyboardType: 'numeric', regular: NumberFormatRules.moneyNumber }, undefined],
  ['120', capacity, '重量限制0～100以内'],
  ['12.34567', capacity, '无法输入“12.34567”'],
  ['138 0013 8000', { keyboardType: 'number-pad', maxLength: 11 }, undefined],
  ['0531-', { keyboardType: 'number-pad', maxLength: 12 }, undefined],
  ['Hello20261', { secureTextEntry: true, maxLength: 9 }, '最多输入9位'],
  ['会计李春梅', { isChineseInput: true, maxLength: 5 }, '最多输入5字'],
  ['会计lic', { isChineseInput: true, maxLength: 5 }, undefined],
  ['会计li ', { isChineseInput: true, maxLength: 5 }, undefined],
])('after typing "%s" in a field with %j, the user is told: %s', (typed, props, refusal) => {
  Toast.hide();
  const { field } = setup({ initValue: '1', ...props });
  fireEvent.changeText(field, typed);
  expect(Toast.current?.text).toBe(refusal);
  Toast.hide();
});

test.each([
  [['济南', '济南cang ku', '济南仓库东门'], '济南仓库'],
  [['A区仓库', 'A区仓库d', 'A区仓库东'], 'A区仓库'],
  // A plate, not pinyin.
  [['鲁', '鲁A1B', '鲁A1BC', '鲁A1BC3'], '鲁A1B'],
  // Typed in the middle.
  [['济南东门', '济南cang东门', '济南仓东门'], '济南东门'],
  // A saved text may be too long.
  [['济南仓库东门', '济南仓库东门y', '济南仓库东门一'], '济南仓库东门'],
  [['A区仓库', 'A区仓库B'], 'A区仓库'],
  // Not half of an emoji.
  [['济南仓', '济南仓😀'], '济南仓'],
])(
  'on an iPhone, a Chinese text is cut off only when the pinyin has become characters: %j',
  ([initValue, ...typed], held) => {
    const { reported, field } = setup({ initValue, isChineseInput: true, maxLength: 4 });
    expect(field.props.maxLength).toBeUndefined();
    for (const text of typed) {
      expect(field.props.value).not.toBe(held.slice(0, -1));
      fireEvent.changeText(field, text);
    }
    expect(reported.at(-1) ?? initValue).toBe(held);
    expect(field.props.value).toBe(held);
  },
);

test('on an iPhone, the user is told when a text that was too long is cut off at the end of the typing', () => {
  const { field } = setup({ isChineseInput: true, maxLength: 4, initValue: '济南仓库' });
  fireEvent.changeText(field, '济南仓库ab');
  fireEvent(field, 'blur');
  expect([field.props.value, Toast.current?.text]).toEqual(['济南仓库', '最多输入4位']);
  Toast.hide();
});

test.each<[filter: string, BaseInputTextProps]>([
  ['without a filter', { keyboardType: 'numeric' }],
  ['without a point', { keyboardType: 'number-pad', regular: digits }],
])('a numeric field %s also cleans pasted numbers, but keeps the zeros of a code', (_, props) => {
  const { reported, field } = setup({ ...props, maxLength: 11 });
  for (const pasted of ['００２６１２２４', '0026 1224']) {
    fireEvent.changeText(field, pasted);
    fireEvent.changeText(field, '');
  }
  expect(reported).toEqual(['00261224', '', '00261224', '']);
});
