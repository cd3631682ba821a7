import { createCipheriv } from 'node:crypto';
import { build } from '../app.config';
import { startSandbox } from './server';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
});
afterAll(() => sandbox.close());
beforeEach(() => door('reset'));

const encrypt = (text: string) => {
  const cipher = createCipheriv('aes-128-cbc', build.encryptKey, build.encryptIv);
  return (cipher.update(text, 'utf8', 'hex') + cipher.final('hex')).toUpperCase();
};

/** Sends a body by POST, anything else by GET. */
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
const door = (command: string, body = {}) => ask(`/sandbox/${command}`, { body });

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

test('answers come in an envelope, and only what the app asks before a login comes without one', async () => {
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

test('the door is closed to web pages from elsewhere', async () => {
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

test('a code serves one phone, one purpose and one time', async () => {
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

test('a new password ends the sessions of the old one and replaces it', async () => {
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

test('whoever is refused reads why and gets no token', async () => {
  await door('disable', { phone: '13800000007', message: '司机账号请使用司机端登录' });
  const messages = [SHIPPER, '13900000000', '13800000007'].map(
    async (phone, at) =>
      (await post(phone, { password: encrypt(at ? 'Test1234' : 'Test12345') })).json.error.message,
  );
  expect(await Promise.all(messages)).toEqual(['账号或密码错误', '账号不存在', '司机账号请使用司机端登录']);
});

test('the door spoils the next answer to a path, and only that one', async () => {
  const path = 'Bill/PatternSet/GetAppInfo';
  const faults: [fault: object, status: number, text: string][] = [
    [{ status: 998 }, 998, ''],
    [{ status: 400, body: { error: { message: '错' } } }, 400, '{"error":{"message":"错"}}'],
    [{ body: '<html>' }, 200, '<html>'],
    [{ body: '' }, 200, ''],
  ];
  for (const [fault, status, text] of faults) {
    await door('fault', { path: 'GetAppInfo', ...fault });
    expect(await call(path)).toMatchObject({ status, text });
    expect((await call(path)).json.success).toBe(true);
  }
  await door('fault', { path: 'GetAppInfo', cut: true });
  await expect(call(path)).rejects.toThrow();
});

test('the door leaves fields out of records, and settings out of what the platform names', async () => {
  const rules = async () => (await call('Bill/Setting/GetLogisticsSetting')).json.result.items;
  const [first, ...others] = await rules();
  await door('fault', { path: 'GetLogisticsSetting', nulls: ['value'] });
  expect((await rules())[0]).toEqual({ ...first, value: null });
  await door('settings', { logistics: { [first.key]: null } });
  expect(await rules()).toEqual(others);

  await door('fault', { path: 'Key=CarLoadUpper', status: 500 });
  const statusOf = async (key: string) => (await call(`Bill/Setting/GetSettingByTop?Key=${key}`)).status;
  expect([await statusOf('ValidTotalMass'), await statusOf('CarLoadUpper')]).toEqual([200, 500]);
});

test('a change is made though its answer comes late, broken or not at all', async () => {
  const token = await login();
  const send = () =>
    call('Auth/FeedBack/AddFeedBackInfo', {
      token,
      body: { contents: '一', feedBackID: '', feedBackFrom: 'fromEnterprise', picID: [] },
    });
  const count = async () => (await call('Auth/FeedBack/GetList', { token })).json.result.totalCount;
  const before = await count();
  const spoil = (fault: object) => door('fault', { path: 'AddFeedBackInfo', isDone: true, ...fault });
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

test('settings change for everybody at once and come back with a reset', async () => {
  const limit = async () => (await call('Bill/Setting/GetSettingByTop?Key=CarLoadUpper')).json.result;
  await door('settings', { business: { CarLoadUpper: '31' } });
  expect(await limit()).toBe('31');
  await door('reset');
  expect(await limit()).toBe('49');
});
