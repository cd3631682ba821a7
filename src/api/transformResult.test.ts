import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { holdAnswers, playSandbox } from '../../jest/playSandbox';
import type { Fault } from '../../sandbox/Faults';
import { FeedBackFrom } from '../enums/AuthEnums';
import { Router } from '../platform/Router';
import { Toast } from '../platform/Toast';
import { FeedBackServiceProxy } from './auth/FeedBackServiceProxy';
import { FileServiceProxy } from './auth/FileServiceProxy';
import { LoginServiceProxy } from './auth/LoginServiceProxy';
import { AgreementInfoServiceServiceProxy } from './bill/AgreementInfoServiceServiceProxy';
import { OcrServiceServiceProxy } from './bill/OcrServiceServiceProxy';
import { SourceOrderServiceProxy } from './bill/SourceOrderServiceProxy';
import { ServiceHttpClient } from './ServiceHttpClient';
import { silently } from './silently';
import { onUnauthorized } from './Unauthorized';

const path = 'Auth/Login/GetWxOpenId';
const SECRET = 'secret-code';
const UNREACHABLE = '网络不通畅';

const sandbox = playSandbox();
const reports: string[] = [];
const backToLogin = jest.fn();

beforeAll(async () => {
  NetWorkStore.showTip = Toast.show;
  BugsnagHelper.createClient = () => ({ notify: ({ message }) => reports.push(message) });
  BugsnagHelper.init();
  onUnauthorized(backToLogin);
});

let clock = performance.now();
beforeEach(async () => {
  // The message about the network is shown only once in a while: let enough time pass.
  clock += 60_000;
  jest.spyOn(performance, 'now').mockImplementation(() => clock);
  await sandbox.command('reset');
  Toast.loading('加载中...');
});
afterEach(() => Toast.hide());

const limit = jest.spyOn(ServiceHttpClient, 'handleTimeout');
const spoil = (fault: Omit<Fault, 'path'>) => sandbox.command('fault', { path, ...fault });
const ask = () => new LoginServiceProxy().getWxOpenId('wechatSet', SECRET);
const timesSent = async (name: string) => (await sandbox.command('requests', { path: name })).length;
const outcome = () =>
  ask().then(
    answer => ({ answer }),
    reason => ({ reason: [...reason] }),
  );

const fault = { MemberNames: ['PlanQty'], ErrorMessage: '数量过大' };
const notShown = (ErrorMessage: string) => [{ MemberNames: [], ErrorMessage }];
const said = (message: string, rest = {}) => ({ success: false, error: { message, ...rest } });

test.each<[string, Omit<Fault, 'path'>, string | undefined, unknown[]?]>([
  ['400 without a body', { status: 400 }, '参数格式错误'],
  ['400 without JSON', { status: 400, body: '<html>' }, '参数格式错误'],
  [
    '400 with field errors',
    { status: 400, body: said('!', { validationErrors: [fault] }) },
    undefined,
    [fault],
  ],
  [
    '400 without field errors',
    { status: 400, body: said('!', { validationErrors: null }) },
    undefined,
    notShown('!'),
  ],
  ['401 to a guest', { status: 401 }, undefined, notShown('当前没有操作权限')],
  ['403 without a body', { status: 403 }, '当前没有操作权限'],
  ['403 with a reason', { status: 403, body: said('没有调度权限') }, '没有调度权限'],
  [
    '403 about a missing record',
    { status: 403, body: said('数据不存在') },
    undefined,
    notShown('数据不存在'),
  ],
  ['404', { status: 404 }, '找不到资源'],
  ['500 without a body', { status: 500 }, '服务器繁忙，请稍后重试'],
  ['500 without JSON', { status: 500, body: '<html>' }, '服务器繁忙，请稍后重试'],
  ['500 with a reason', { status: 500, body: said('库存不足') }, '库存不足'],
  [
    '500 about a missing record',
    { status: 500, body: said('数据不存在') },
    undefined,
    notShown('数据不存在'),
  ],
  ['997', { status: 997 }, '请求路由报错'],
  ['998', { status: 998 }, '下游服务报错或下游服务不存在'],
  ['999 without a body', { status: 999 }, '服务器繁忙，请稍后重试'],
  ['999 about a missing record', { status: 999, body: said('数据不存在') }, '数据不存在'],
  ['204', { status: 204 }, '呀，出了一点小状况!'],
  ['502', { status: 502, body: '<html>' }, '呀，出了一点小状况!'],
  ['200 without JSON', { body: '<html>' }, '呀，出了一点小状况!'],
  ['200 without a body', { status: 200 }, '呀，出了一点小状况!'],
  ['200 without its envelope', { body: { openId: SECRET } }, '呀，出了一点小状况!'],
  ['200 with success: false, without a reason', { body: said('') }, '呀，出了一点小状况!'],
  ['200 with success: false and a reason', { body: said('账号已停用') }, '账号已停用'],
  [
    '200 with an error in result',
    { body: { success: true, result: { ret: -1, error: '识别失败' } } },
    '识别失败',
  ],
  [
    '200 with a total',
    { body: { success: true, result: { items: [], totalCount: 3 } } },
    expect.stringMatching(/^http:\S+\/GetWxOpenId :totalCount不为0$/) as never,
  ],
  ['timeout', { delay: 500 }, UNREACHABLE, notShown(UNREACHABLE)],
  ['broken connection', { cut: true }, UNREACHABLE, notShown(UNREACHABLE)],
])('%s', async (_name, spoiled, text, reason = []) => {
  await spoil(spoiled);
  if (spoiled.delay) limit.mockReturnValueOnce(100);
  expect(await outcome()).toEqual({ reason });
  expect(Toast.current?.text).toEqual(text);
  const isRefused = !!Object(spoiled.body).error?.message;
  for (const report of reports.splice(0)) {
    expect(isRefused).toBe(false);
    expect(report).toMatch(/^(\d{3} |超时接口:)http\S+\/GetWxOpenId$/);
  }
});

test.each([
  [null, null],
  [{ openId: null, cards: [{ number: null, bank: '中国银行' }] }, { cards: [{ bank: '中国银行' }] }],
  [
    { time: '2026-12-24T08:00:00.12', timestamp: '2026-12-24T08:00:00.12' },
    { time: '2026-12-24 08:00:00', timestamp: '2026-12-24T08:00:00.12' },
  ],
  [{ time: '2026-12-24T08:00:00+08:00' }, { time: '2026-12-24 08:00:00' }],
])('leaves out null fields and the "T" of times, but keeps a result of null (%#)', async (result, answer) => {
  await spoil({ body: { success: true, result, error: null } });
  expect(await outcome()).toStrictEqual({ answer });
});

test('hides the loading toast after every failure, but shows a bad network only once in a while', async () => {
  await spoil({ cut: true, times: 2 });
  await outcome();
  Toast.loading('加载中...');
  await outcome();
  expect(Toast.current).toBeUndefined();
});

test('a failure of a request that the app sends by itself leaves the loading toast of a press', async () => {
  await spoil({ status: 500 });
  await silently(outcome);
  expect(Toast.current?.text).toBe('加载中...');
});

test('shows no error of a read after the user has left the scene', async () => {
  const here = { isOpen: () => true, isOnTop: () => true, hasStayed: () => true, lead: () => {} };
  jest.spyOn(Router, 'here').mockReturnValueOnce({ ...here, isOpen: () => false });
  await spoil({ status: 500, times: 2 });
  await outcome();
  expect(Toast.current).toBeUndefined();
  await outcome();
  expect(Toast.current?.text).toBe('服务器繁忙，请稍后重试');
});

test('sends nothing without a network', async () => {
  NetWorkStore.updateConnectStatus(false);
  clock += 60_000;
  Toast.loading('加载中...');
  expect(await outcome()).toEqual({ reason: notShown('网络未连接') });
  expect(Toast.current?.text).toBe('网络未连接');
  NetWorkStore.updateConnectStatus(true);
  expect(await sandbox.command('requests', { path })).toEqual([]);
});

test('keeps the toast 网络未连接 when running requests fail with the network', async () => {
  await spoil({ cut: true, delay: 60_000 });
  const running = outcome();
  while (!(await timesSent(path)));
  NetWorkStore.updateConnectStatus(false);
  await sandbox.command('letThrough');
  await running;
  expect(Toast.current?.text).toBe('网络未连接');
  NetWorkStore.updateConnectStatus(true);
});

test('only the list of feedback may have a total', async () => {
  const result = { items: [], totalCount: 3 };
  await sandbox.command('fault', { path: 'FeedBack/GetList', body: { success: true, result } });
  expect(await new FeedBackServiceProxy().getList()).toEqual(result);
});

test('keeps the loading toast after a success: the caller hides it', async () => {
  expect(await outcome()).toEqual({ answer: { openId: SECRET, haveUser: false } });
  expect(Toast.current?.kind).toBe('loading');
});

test.each([
  ['the session with the same token', 'mine', 'mine', ''],
  ['no session with a newer token', 'old', 'new', 'new'],
  ['no session if the request had no token', '', 'new', 'new'],
  ['nothing for a guest', '', '', ''],
])('a 401 ends %s', async (_name, sent, current, left) => {
  backToLogin.mockClear();
  ApiTokenService.setToken(sent);
  await spoil({ status: 401, times: 2 });
  const both = [outcome(), outcome()];
  ApiTokenService.setToken(current);
  await Promise.all(both);
  expect(ApiTokenService.getToken()).toBe(left);
  expect(backToLogin).toHaveBeenCalledTimes(sent && !left ? 1 : 0);
});

test.each([
  ['the last user', 'last'],
  ['a guest', ''],
])('shows the next user nothing about a change of %s', async (_name, sent) => {
  ApiTokenService.setToken(sent);
  const change = new LoginServiceProxy().loginOut();
  ApiTokenService.setToken('next');
  await expect(change).rejects.toMatchObject({ isUnknown: true });
  expect(Toast.current?.kind).toBe('loading');
});

test('refuses an equal change until the first one has ended, even after its timeout', async () => {
  const feedback = (contents: string) =>
    new FeedBackServiceProxy().addFeedBackInfo({
      contents,
      feedBackID: '',
      feedBackFrom: FeedBackFrom.FromEnterprise,
      picID: [],
    });
  const answers = { path: 'AddFeedBackInfo', body: { success: true, result: 'stored' } };
  await sandbox.command('fault', { ...answers, times: 3 });
  const letThrough = holdAnswers('AddFeedBackInfo');
  limit.mockReturnValueOnce(100);

  const first = feedback('A').catch(reason => reason);
  await expect(feedback('A')).rejects.toEqual([]);
  expect(await feedback('B')).toBe('stored');
  const { late } = await first;
  await expect(feedback('A')).rejects.toEqual(
    Object.assign(notShown('上一次操作仍在处理中，请稍候'), { isUnknown: true }),
  );
  letThrough();
  expect(await late).toBe('stored');
  expect(await feedback('A')).toBe('stored');
  expect(await timesSent('AddFeedBackInfo')).toBe(3);
});

test.each<[string, number, () => Promise<unknown>]>([
  ['GetWxOpenId', 2, ask],
  ['ComputeDistance', 2, () => new SourceOrderServiceProxy().computeDistance(1, 2, 3, 4)],
  ['DeleteSourceOrder', 1, () => new SourceOrderServiceProxy().deleteSourceOrder('1')],
  ['HasAgreement', 2, () => new AgreementInfoServiceServiceProxy().hasAgreement('1')],
  ['IdCardOcrByUrl', 2, () => new OcrServiceServiceProxy().idCardOcrByUrl('1')],
  ['UploadFile', 2, () => new FileServiceProxy().uploadFile('headPic', new File(['1'], '1.png'))],
])('%s, called twice at once, is sent %i times', async (name, times, call) => {
  await sandbox.command('fault', { path: name, times: 2, body: { success: true } });
  await Promise.allSettled([call(), call()]);
  expect(await timesSent(name)).toBe(times);
});
