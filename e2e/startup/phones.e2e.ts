import { execFileSync } from 'node:child_process';
import { expect, PASSWORD, test } from '../app';
import { Phone } from '../Phone';
import { visits } from '../visits';

const PHONE = '13800000003';
const BUNDLES = '.cache/phones';
const keys = { jpushKey: 'key', wechatAppId: 'id', bugsnagKey: '0'.repeat(32) };

test.describe.configure({ mode: 'serial' });

test.beforeAll(() => {
  test.setTimeout(300_000);
  const args = `export -p android -p ios --no-bytecode --no-minify --output-dir ${BUNDLES}`.split(' ');
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', ...args], { env, stdio: 'pipe' });
});

async function logIn(phone: Phone) {
  await phone.fill('请输入登录手机号', PHONE);
  await phone.fill('请输入密码', PASSWORD);
  await phone.press('登录');
  await phone.press('我的');
}

for (const system of ['android', 'ios'] as const) {
  const consent = system === 'ios' ? '知道了' : '同意';
  /** How each request is answered: with an error, or with nothing. */
  const badDay = system === 'ios' ? { status: 500 } : { body: { success: true, result: null } };

  test(`on ${system} the app starts, asks for consent, logs in, sends a picture, shows a list and hears the platform`, async ({
    sandboxUrl,
    door,
  }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES, keys);
    const thirdParties = () => phone.calls.filter(call => /^(JPush|Wechat)/.test(call)).concat(phone.outside);

    await expect.poll(() => phone.text).toContain('个人信息保护指引');
    expect(thirdParties()).toEqual([]);
    await phone.press(consent);
    for (const start of [/^JPushModule.(init|setup)/, /^Wechat.registerApp/, /bugsnag/])
      await expect.poll(thirdParties).toContainEqual(expect.stringMatching(start));

    await logIn(phone);
    await phone.press('反馈客服');
    await phone.press('在线反馈');
    await phone.press('添加图片');
    await phone.press('选择照片');
    await expect.poll(() => phone.text).toContain('图片上传成功');
    await phone.press('历史反馈');
    await expect.poll(() => phone.text).toContain('磅单');

    await expect.poll(() => door('push', { event: 'Auth.Car.GetCarDetail' })).toBe(1);
    if (system === 'android') {
      await door('releaseApp');
      await phone.press('立即更新');
      await expect.poll(() => phone.activities).toMatchObject([{ data: 'content:///cache/update.apk' }]);
    }
    await door('push', { event: 'Auth.NotifyUserOffline', data: { msg: '您的账号已在别处登录' } });
    await expect.poll(() => phone.text).toContain('您的账号已在别处登录');
    expect(phone.crashes).toEqual([]);
    phone.switchOff();
  });

  test(`on ${system} every scene opens, and stands when the server fails`, async ({ sandboxUrl, door }) => {
    const opened: [name: string, params: object][] = [];
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    await phone.press(consent);
    await logIn(phone);

    const others = phone.scenes.filter(name => !(name in visits));
    for (const name of [...others, ...Object.keys(visits)]) {
      await test.step(name, async () => {
        const params = await visits[name as keyof typeof visits]?.(phone);
        if (phone.scene !== name) await phone.open(name, params);
        expect(phone.crashes).toEqual([]);
        expect(phone.text).not.toMatch(/开了个小差|下拉刷新|数据不存在/);
        opened.push([name, phone.params]);
        phone.goHome();
      });
    }

    await door('fault', { path: '', times: 10_000, ...badDay });
    for (const [name, params] of opened) {
      await phone.open(name, params);
      expect(phone.crashes, name).toEqual([]);
      expect(phone.text, name).not.toContain('开了个小差');
      phone.goHome();
    }
    phone.switchOff();
  });
}
