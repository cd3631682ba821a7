import { createCipheriv } from 'node:crypto';
import { build } from '../app.config';
import { startSandbox } from './server';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
});
afterAll(() => sandbox.close());
beforeEach(() => command('reset'));

const encrypt = (text: string) => {
  const cipher = createCipheriv('aes-128-cbc', build.encryptKey, build.encryptIv);
  return (cipher.update(text, 'utf8', 'hex') + cipher.final('hex')).toUpperCase();
};

/** Uses POST if there is a body, otherwise GET. */
async function ask(path: string, { token = '', body }: { token?: string; body?: object } = {}) {
  const answer = await fetch(`${sandbox.url}${path}`, {
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json-patch+json' },
    ...(body && { method: 'POST', body: JSON.stringify(body) }),
  });
  const text = await answer.text();
  return { status: answer.status, text, json: text.startsWith('{') ? JSON.parse(text) : undefined };
}

const call = (endpoint: string, options?: { token?: string; body?: object }) =>
  ask(`/api/services/${endpoint}`, options);
const command = (command: string, body = {}) => ask(`/sandbox/${command}`, { body });

const SHIPPER = '13800000001';
const post = (mobileNo: string, rest: object) =>
  call('Auth/Login/PostLogin', { body: { mobileNo, scope: 'enterpriseLogon', ...rest } });
const login = async (phone = SHIPPER, password = 'Test1234') =>
  (await post(phone, { password: encrypt(password) })).json.result?.tokenValue as string | undefined;

const sendCode = (scope: string, phone = SHIPPER, phrase = build.smsPhrase) => {
  const token = encrypt(`${Date.now()}&${phrase}${phone.slice(4)}`);
  return call(
    `Auth/VerifyCodeService/SendVerifyCode?Scope=${scope}&MobileNumber=${phone}&VerifyCode=${token}`,
  );
};

test('answers have an envelope, and only the endpoints of the start need no login', async () => {
  const token = await login();
  const envelope = { success: true, result: expect.anything(), error: null };
  const reads: [path: string, statusWithoutLogin: number][] = [
    ['Bill/PatternSet/GetAppInfo', 200],
    ['Auth/Account/GetUserInfo', 401],
    ['Bill/MessageService/GetMessages', 401],
  ];
  for (const [path, status] of reads) {
    expect([path, (await call(path, { token })).json]).toEqual([path, envelope]);
    expect([path, (await call(path, { token: 'dead' })).status]).toEqual([path, status]);
  }
});

test('web pages from other addresses cannot use the commands of the sandbox', async () => {
  const knock = (origin?: string, path = 'sandbox/requests') =>
    fetch(`${sandbox.url}/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'text/plain', ...(origin && { origin }) },
    }).then(answer => answer.status);
  expect(await knock('https://example.com')).toBe(403);
  expect(await knock('null')).toBe(403);
  expect(await knock('https://example.com', '%73andbox/requests')).toBe(403);
  expect(await knock('http://localhost:4002')).not.toBe(403);
  expect(await knock()).not.toBe(403);
});

test('an SMS code is valid for one phone number, for one purpose and only once', async () => {
  const enter = async (phone = SHIPPER) => (await post(phone, { smsCode: '123456' })).json.success;

  expect((await sendCode('enterpriseLogon', SHIPPER, '别的应用')).json.success).toBe(false);
  expect((await sendCode('resetPassword')).json.result.code).toBe(0);
  expect(await enter()).toBe(false);
  expect((await sendCode('enterpriseLogon')).json.result.code).toBe(0);
  expect((await sendCode('enterpriseLogon')).json.result.code).toBe(1);
  expect(await enter('13800000002')).toBe(false);
  expect(await enter()).toBe(true);
  expect(await enter()).toBe(false);
});

test('a new password replaces the old one and ends all sessions', async () => {
  const token = await login();
  const change = (oldPassword: string) =>
    call('Auth/Account/UpdateAccountPwd', {
      token,
      body: { oldPassword: encrypt(oldPassword), newPassword: encrypt('Fresh5678') },
    });
  expect((await change('Wrong1234')).json.error.message).toBe('原密码错误');
  expect((await change('Test1234')).json.success).toBe(true);
  expect((await call('Auth/Account/GetUserInfo', { token })).status).toBe(401);
  expect(await login()).toBeUndefined();
  expect(await login(SHIPPER, 'Fresh5678')).toBeDefined();
});

test('a disabled account gets the reason and no token', async () => {
  await command('disable', { phone: '13800000007', message: '司机账号请使用司机端登录' });
  const messages = [SHIPPER, '13900000000', '13800000007'].map(
    async (phone, at) =>
      (await post(phone, { password: encrypt(at ? 'Test1234' : 'Test12345') })).json.error.message,
  );
  expect(await Promise.all(messages)).toEqual(['账号或密码错误', '账号不存在', '司机账号请使用司机端登录']);
});

test('a fault changes only the next answer to its path', async () => {
  const path = 'Bill/PatternSet/GetAppInfo';
  const faults: [fault: object, status: number, text: string][] = [
    [{ status: 998 }, 998, ''],
    [{ status: 400, body: { error: { message: '错' } } }, 400, '{"error":{"message":"错"}}'],
    [{ body: '<html>' }, 200, '<html>'],
    [{ body: '' }, 200, ''],
  ];
  for (const [fault, status, text] of faults) {
    await command('fault', { path: 'GetAppInfo', ...fault });
    expect(await call(path)).toMatchObject({ status, text });
    expect((await call(path)).json.success).toBe(true);
  }
  await command('fault', { path: 'GetAppInfo', cut: true });
  await expect(call(path)).rejects.toThrow();
});

test('fields of records and settings of the platform can be removed', async () => {
  const rules = async () => (await call('Bill/Setting/GetLogisticsSetting')).json.result.items;
  const [first, ...others] = await rules();
  await command('fault', { path: 'GetLogisticsSetting', nulls: ['value'] });
  expect((await rules())[0]).toEqual({ ...first, value: null });
  await command('settings', { logistics: { [first.key]: null } });
  expect(await rules()).toEqual(others);

  await command('fault', { path: 'Key=CarLoadUpper', status: 500 });
  const statusOf = async (key: string) => (await call(`Bill/Setting/GetSettingByTop?Key=${key}`)).status;
  expect([await statusOf('ValidTotalMass'), await statusOf('CarLoadUpper')]).toEqual([200, 500]);
});

test('with isDone, the change is made, though its answer is late, broken or lost', async () => {
  const token = await login();
  const send = () =>
    call('Auth/FeedBack/AddFeedBackInfo', {
      token,
      body: { contents: '一', feedBackID: '', feedBackFrom: 'fromEnterprise', picID: [] },
    });
  const count = async () => (await call('Auth/FeedBack/GetList', { token })).json.result.totalCount;
  const before = await count();
  const spoil = (fault: object) => command('fault', { path: 'AddFeedBackInfo', isDone: true, ...fault });
  await spoil({ delay: 30 });
  expect((await send()).json.success).toBe(true);
  await spoil({ body: '<html>' });
  expect((await send()).text).toBe('<html>');
  await spoil({ status: 502 });
  expect(await send()).toMatchObject({ status: 502, text: '' });
  await spoil({ cut: true });
  await expect(send()).rejects.toThrow();
  expect(await count()).toBe(before + 4);
});

test('changed settings apply at once, and a reset restores them', async () => {
  const limit = async () => (await call('Bill/Setting/GetSettingByTop?Key=CarLoadUpper')).json.result;
  await command('settings', { business: { CarLoadUpper: '31' } });
  expect(await limit()).toBe('31');
  await command('reset');
  expect(await limit()).toBe('49');
});
