export function group<Key extends string>(label: string, elements: Record<Key, string>) {
  const ids = Object.entries(elements).map(([key, element]) => [key, `testID_${label}_${element}`]);
  return Object.fromEntries(ids) as Readonly<Record<Key, string>>;
}

/** Not part of `TestIds.ts`, so that the login screen loads less script. */
export const TestLogin = group('登录', {
  phoneInput: '手机号输入框',
  verifyCodeInput: '验证码输入框',
  passwordInput: '密码输入框',
  loginButton: '登录按钮',
  registerNowButton: '立即注册',
  loginPage: '登录界面',
});
