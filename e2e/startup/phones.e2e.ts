import { execFileSync } from 'node:child_process';
import { expect, PASSWORD, test } from '../app';
import { INSETS, Phone } from '../Phone';
import { visits } from '../visits';

const PHONE = '13800000003';
const BUNDLES = '.cache/phones';
const keys = {
  JPUSH_KEY: 'key',
  WECHAT_APP_ID: 'id',
  WECHAT_UNIVERSAL_LINK: 'https://freight.example.com/app/',
  BUGSNAG_KEY: '0'.repeat(32),
};

test.describe.configure({ mode: 'serial' });

test.beforeAll(() => {
  test.setTimeout(300_000);
  const args = `export -p android -p ios --no-bytecode --no-minify --output-dir ${BUNDLES}`.split(' ');
  const env = {
    ...process.env,
    ...keys,
    FOR_SANDBOX: '1',
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  };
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
  /** All requests fail, or answer nothing. */
  const badDay = system === 'ios' ? { status: 500 } : { body: { success: true, result: null } };

  test(`on ${system} the app starts, asks for consent, logs in, sends a picture, shows a list and receives server events`, async ({
    sandboxUrl,
    command,
  }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    const thirdParties = () => phone.calls.filter(call => /^(JPush|Wechat)/.test(call)).concat(phone.outside);

    await expect.poll(() => phone.text).toContain('个人信息保护指引');
    expect(phone.text).not.toContain('网络未连接');
    await phone.press('隐私政策');
    expect(phone.text).not.toContain('个人信息保护指引');
    await phone.press('返回');
    await expect.poll(() => phone.text).toContain('个人信息保护指引');
    expect(thirdParties()).toEqual([]);
    await phone.press(consent);
    for (const start of [/^JPushModule.(init|setup)/, /^Wechat.registerApp/])
      await expect.poll(thirdParties).toContainEqual(expect.stringMatching(start));
    // Crash reports begin a little later.
    const reportUncaught = (text: string) =>
      expect
        .poll(() => {
          phone.throwUncaught(`new Error('${text}')`);
          return phone.outside.join();
        })
        .toContain(text);
    await reportUncaught('nobody has caught this');
    // This error contains a message from the server, with a person's name.
    phone.throwUncaught(`[{ message: '司机张伟已存在' }]`);
    await reportUncaught('the last one');
    expect(thirdParties().join()).not.toContain('张伟');

    await logIn(phone);
    await phone.press('反馈客服');
    await phone.press('在线反馈');
    await phone.press('添加图片');
    await phone.press('选择照片');
    await expect.poll(() => phone.text).toContain('图片上传成功');
    expect(await command('requests', { path: 'UploadFile' })).toMatchObject([
      { body: { File: { name: '磅单.jpg' } } },
    ]);
    await phone.press('历史反馈');
    await expect.poll(() => phone.text).toContain('磅单');

    await expect.poll(() => command('push', { event: 'Auth.Car.GetCarDetail' })).toBe(1);
    if (system === 'android') {
      await command('releaseApp');
      await phone.press('立即更新');
      await expect
        .poll(() => phone.activities)
        .toMatchObject([{ data: 'content:///cache/Temporary/update.apk' }]);
    }
    await command('push', { event: 'Auth.NotifyUserOffline', data: { msg: '您的账号已在别处登录' } });
    await expect.poll(() => phone.text).toContain('您的账号已在别处登录');
    expect(phone.crashes).toEqual([]);
    phone.switchOff();
  });

  test(`on ${system} a list loads only its first page if the user has left its tab meanwhile`, async ({
    sandboxUrl,
    command,
  }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    await phone.press(consent);
    await command('fault', { path: 'GetSourceOrderList', delay: 1000 });
    await logIn(phone);
    await phone.rest();
    expect(await command('requests', { path: 'GetSourceOrderList' })).toHaveLength(1);
    phone.switchOff();
  });

  test(`on ${system} a refusal shows a message, and the next try works`, async ({ sandboxUrl }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    await phone.press(consent);
    await logIn(phone);
    const takePhoto = async (slot: string) => {
      await expect(async () => {
        await phone.press(slot);
        expect(phone.text).toContain('拍照');
      }).toPass();
      await phone.press('拍照');
    };

    phone.allows = false;
    await phone.open('MailList');
    expect(phone.text).toContain('请在手机的设置中允许读取通讯录');
    const code = { dataSource: {}, scrambleIdentify: 'scramble-1', orderLabel: '货源单号：' };
    await phone.open('OrderQRCode', code);
    await phone.press('保存到手机');
    await expect.poll(() => phone.text).toContain('没有保存到相册的权限');
    await phone.open('CreateEnterpriseCar');
    await takePhoto('上传行驶证');
    await expect.poll(() => phone.text).toContain('请检查相机或相册使用权限!');
    await phone.open('Feedback');
    await takePhoto('添加图片');
    await expect.poll(() => phone.text).toContain('请检查相机或相册使用权限!');

    phone.allows = true;
    await takePhoto('添加图片');
    await phone.press('拍照');
    await expect.poll(() => phone.text).toContain('图片上传成功');
    await phone.open('MailList');
    expect(phone.text).toMatch(/王强.*仅显示您允许读取的联系人/);
    await phone.open('OrderQRCode', code);
    await phone.press('保存到手机');
    await expect.poll(() => phone.text).toContain('二维码保存成功');
    await phone.open('OpenWalletPF');
    await phone.press('拍摄银行卡');
    await phone.press('拍照');
    await expect.poll(() => phone.scene).toBe('BankCardOcr');
    expect(phone.crashes).toEqual([]);
    phone.switchOff();
  });

  test(`on ${system} the back key and the swipe do the same as the back button`, async ({ sandboxUrl }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    await phone.press(consent);
    await logIn(phone);
    expect(phone.shows({ paddingBottom: system === 'ios' ? INSETS.bottom : 0 })).toBe(true);
    expect(phone.shows({ paddingTop: INSETS.top })).toBe(true);
    const leave = () => (system === 'ios' ? phone.swipe() : phone.back());

    await phone.open('CarsScene', { title: '车辆管理' });
    await phone.open('CreateEnterpriseCar');
    await phone.press('车牌号码');
    expect(phone.text).toContain('完成');
    await leave();
    expect(phone.scene).toBe('CreateEnterpriseCar');
    if (system === 'ios') await phone.press('返回');
    expect(phone.text).not.toContain('完成');
    await leave();
    expect(phone.scene).toBe('CarsScene');
    phone.goHome();

    await phone.open('CommonWebPage', { url: 'https://bank.example.com' });
    await phone.browse(true);
    await leave();
    if (system === 'ios') await phone.press('返回');
    expect(phone.scene).toBe('CommonWebPage');
    await phone.browse(false);
    await leave();
    if (system === 'ios') await phone.press('返回');
    expect(phone.scene).toBe('MainScreen');

    await visits.ChooseCarrier?.(phone);
    await leave();
    expect(phone.scene).toBe('ChooseCarrier');
    if (system === 'ios') await phone.press('返回');
    expect(phone.text).toContain('是否放弃指派承运方？');
    phone.switchOff();
  });

  test(`on ${system} the user stays logged in after a restart, but not after a new installation`, async ({
    sandboxUrl,
  }) => {
    const phone = new Phone(system, sandboxUrl, BUNDLES);
    await phone.press(consent);
    await logIn(phone);
    phone.switchOff();

    const { memory: left } = phone;
    left.files.set('file:///cache/Temporary/contract.pdf', Buffer.from(''));
    const lost = new Map();
    lost.get = () => {
      throw new Error('The key to this storage is gone');
    };
    // Earlier versions did not encrypt the token.
    const plain = new Map([['Admin-Token', `"${left.secrets.get('Admin-Token')}"`]]);
    for (const [memory, scene] of [
      [left, 'MainScreen'],
      [{ ...left, storage: plain, secrets: new Map() }, 'MainScreen'],
      [{ ...left, secrets: lost }, 'LoginScreen'],
      [{ ...left, storage: new Map() }, 'LoginScreen'],
    ] as const) {
      const again = new Phone(system, sandboxUrl, BUNDLES, memory);
      await expect.poll(() => again.scene).toBe(scene);
      await expect.poll(() => [...left.files.keys()]).toEqual(['file:///photo.png']);
      expect(again.crashes).toEqual([]);
      again.switchOff();
    }
  });

  test(`on ${system} every scene opens, also if fields are missing or the server fails`, async ({
    sandboxUrl,
    command,
  }) => {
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

    const fields = (await phone.toldFields()).filter(name => !/^(success|result|id|\d+)$/.test(name)).sort();
    // One half of the fields is missing on iOS, the other half on Android. Without all of them, almost nothing would
    // be drawn.
    const nulls = fields.filter((_, at) => at % 2 === Number(system === 'ios'));
    for (const fault of [{ nulls }, badDay]) {
      await command('clearFaults');
      await command('fault', { path: '', times: 10_000, ...fault });
      for (const [name, params] of opened) {
        await phone.open(name, params);
        expect(phone.crashes, name).toEqual([]);
        expect(phone.text, name).not.toMatch(/开了个小差|null|undefined|NaN/);
        phone.goHome();
      }
    }
    phone.switchOff();
  });
}
