/*
 * Covers how rule texts are parsed, how rules from the platform replace the defaults, and which
 * input several default rules accept. The rules and the toast are shared state that outlives a
 * test, so both are reset after each one.
 */
import { Toast } from '../../platform/Toast';
import { RegexVerifier } from './RegexVerifier';
import { Validator } from './Validator';

afterEach(() => {
  RegexVerifier.initRegularData();
  Toast.hide();
});

// A slash inside a text doesn't delimit it unless the text also starts with one, so "^\d+/\d+$" is
// read whole as a pattern.
test.each([
  // rule text, input, passes
  ['/^[a-z]+$/', 'abc', true],
  ['/^[a-z]+$/i', 'ABC', true],
  ['/^[a-z]+$/', 'ABC', false],
  ['^[a-z]+$', 'abc', true],
  ['^[a-z]+$', 'ab1', false],
  ['^\\d+/\\d+$', '12/34', true],
  ['[0-9]{4}$', '推广1234', true],
  ['/[0-9]{4}/', 'abc', false],
  ['[unclosed', 'anything', true],
  ['', 'anything', true],
])('the rule %s accepts %s: %s', (text, input, passes) => {
  expect(RegexVerifier.verifyDataReg(input, text)).toBe(passes);
});

test('a rule from the platform and its message are used at once', () => {
  expect(Validator.phone('16600000000')).toBe(true);

  RegexVerifier.initRegularData({ mobileNo: { regex: '/^13\\d{9}$/g', message: '只支持13开头的号码' } });
  // Three calls are needed to show that the g flag is dropped: with it, the second test would
  // start at index 11, where the first match ended, and fail.
  expect([1, 2, 3].map(() => Validator.phoneNoTip('13800000000'))).toEqual([true, true, true]);
  expect(Toast.current).toBeUndefined();
  expect(Validator.phone('16600000000')).toBe(false);
  expect(Toast.current?.text).toBe('只支持13开头的号码');
  expect(Validator.IDNoTip('37010219800115203X')).toBe(true);

  // Each call starts again from the defaults, so an empty set removes the earlier replacement.
  RegexVerifier.initRegularData({});
  expect(Validator.phone('16600000000')).toBe(true);
});

test('the platform can replace only the message of a rule', () => {
  RegexVerifier.initRegularData({ mobileNo: { message: '号码有误' } });
  expect([Validator.phone('13800000000'), Validator.phone('123')]).toEqual([true, false]);
  expect(Toast.current?.text).toBe('号码有误');
});

test('a rule with an invalid expression is ignored', () => {
  // The message goes with the broken expression: the default text is shown, not this one.
  RegexVerifier.initRegularData({ mobileNo: { regex: '/^1[3-/', message: '坏规则' } });
  expect(Validator.phone('13800000000')).toBe(true);
  expect(Validator.phone('123')).toBe(false);
  expect(Toast.current?.text).toBe('请输入正确的手机号');
});

test.each([
  ['plateNumber', ['鲁B12345', '鲁BD12345', '鲁B1234挂'], ['B12345', '鲁B123', undefined]],
  ['ID', ['37010219800115203X'], ['3701021980011520', '']],
  ['name', ['买买提·艾力', 'Li'], ['王', '王建国!', null]],
  ['numTwo', ['5', '5.', '5.25'], ['5.255', '-1', '']],
  ['email', ['a.b@example.com'], ['a@b', '@example.com']],
] as const)('%s accepts valid and refuses invalid input', (check, right, wrong) => {
  // The input is compared along with the result, so that a failure names the value that caused it.
  for (const input of right) expect([input, Validator[check](input)]).toEqual([input, true]);
  for (const input of wrong) expect([input, Validator[check](input)]).toEqual([input, false]);
});
