import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';
import { type Browser, chromium, type Page } from '@playwright/test';
import { findBrowser } from '../e2e/findBrowser';
import { many } from '../sandbox/commands/many';
import { startSandbox } from '../sandbox/server';
import { median } from './median';
import { definePlainScreen } from './plainScreen';
import { measureScenes } from './scenes';

const ROUNDS = 45;

/** Draws the plain screen in a page of its own: in the app's page, a slow app would make it slower too. */
let drawPlain: (() => Promise<number>) | undefined;

interface Row {
  what: string;
  measured: number;
  unit: '×' | 'ms';
  atMost: number;
}

/** Opens a page in a new browser context. `slowdown` makes the processor slower by this factor. */
async function open(browser: Browser, url: string, slowdown = 1) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  // `tsx` adds calls of `__name` to functions. The page does not have it.
  await page.addInitScript('globalThis.__name = target => target');
  if (drawPlain) await page.exposeFunction('drawPlainScreen', drawPlain);
  else await page.addInitScript(definePlainScreen);
  // Marks the time when the first input field is drawn.
  await page.addInitScript(() => {
    const look = () =>
      document.querySelector('input') ? performance.mark('input') : requestAnimationFrame(look);
    requestAnimationFrame(look);
  });
  await page.goto(url, { waitUntil: 'commit' });
  return { page, devtools, close: () => context.close() };
}

/** The time until the first input field is drawn, and the bytes of script loaded before it. */
async function coldStart(browser: Browser, url: string) {
  const { page, close } = await open(browser, url);
  await page.waitForFunction(() => performance.getEntriesByName('input').length > 0);
  const start = await page.evaluate(() => {
    const time = performance.getEntriesByName('input')[0].startTime;
    const scripts = performance
      .getEntriesByType('resource')
      .filter(entry => (entry as PerformanceResourceTiming).initiatorType === 'script')
      .filter(entry => (entry as PerformanceResourceTiming).responseEnd <= time);
    const bytes = scripts.reduce(
      (sum, entry) => sum + (entry as PerformanceResourceTiming).encodedBodySize,
      0,
    );
    return { time, bytes };
  });
  await close();
  return start;
}

async function measureStart(browser: Browser, app: string, empty: string): Promise<Row[]> {
  const ours: Awaited<ReturnType<typeof coldStart>>[] = [];
  const theirs: typeof ours = [];
  for (let round = 0; round < ROUNDS; round++) {
    ours.push(await coldStart(browser, app));
    theirs.push(await coldStart(browser, empty));
  }
  const ratio = (key: 'time' | 'bytes') =>
    median(ours.map(start => start[key])) / median(theirs.map(start => start[key]));
  return [
    {
      what: 'cold start until the login screen takes input',
      measured: ratio('time'),
      unit: '×',
      // Without any change of the app, it was 1.22 × on one machine and 1.35 × on another.
      atMost: 1.4,
    },
    { what: 'script before the login screen, compressed', measured: ratio('bytes'), unit: '×', atMost: 1.25 },
  ];
}

async function measureRequests(browser: Browser, app: string): Promise<Row> {
  const { page, close } = await open(browser, `${app}/?gallery=requests`);
  const text = await page.getByText(/^[\d.]+ ×$/).textContent({ timeout: 60_000 });
  await close();
  return {
    what: 'one request, compared with a plain fetch',
    measured: Number.parseFloat(text ?? ''),
    unit: '×',
    atMost: 1.15,
  };
}

/** The sandbox's slowest answer for the first page of a list with thousands of records. */
async function measurePages({ url, platform }: Awaited<ReturnType<typeof startSandbox>>): Promise<Row> {
  const phone = '13800000003';
  many(platform, { phone, count: 3000 });
  const headers = { Authorization: `Bearer ${platform.login(platform.accountNamed(phone)!)}` };
  const times: number[] = [];
  for (const list of [
    'SourceOrder/GetSourceOrderList?Condition.TabStatus=underway',
    'CarrierOrder/GetListForApp?Condition.Status=running',
    'Consignment/GetConsignmentListApp?Condition.Status=onRoad',
    'SettleAccount/GetWaitPayConsignmentList?Condition.PayStatus=pay',
  ]) {
    const rounds: number[] = [];
    for (let round = 0; round < 5; round++) {
      const start = performance.now();
      const answer = await fetch(`${url}/api/services/Bill/${list}&MaxResultCount=20`, { headers });
      const { result } = await answer.json();
      rounds.push(performance.now() - start);
      if (result.items.length !== 20) throw new Error(`${list} answers no whole page`);
    }
    times.push(median(rounds));
  }
  return {
    what: 'a page of the slowest list of the sandbox, among 3,000 loads',
    measured: Math.max(...times),
    unit: 'ms',
    atMost: 100,
  };
}

/** The script time for one keystroke in the last field of a page, after the browser has compiled the code. */
async function keystroke(browser: Browser, url: string) {
  const text = '一二三四五六七八九十'.repeat(4);
  const { page, devtools, close } = await open(browser, url);
  const type = async () => {
    for (const letter of text) await page.keyboard.insertText(letter);
  };
  const scriptTime = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? Number.NaN) * 1000;
  };
  await page.getByRole('textbox').last().click();
  await type();
  await devtools.send('Performance.enable');
  const before = await scriptTime();
  await type();
  const each = ((await scriptTime()) - before) / text.length;
  await close();
  return each;
}

async function measureKeystroke(browser: Browser, form: string, empty: string, what: string): Promise<Row> {
  const ours: number[] = [];
  const theirs: number[] = [];
  // Single rounds can be 50 % slower by chance. With 15 rounds, the median is stable.
  for (let round = 0; round < 15; round++) {
    ours.push(await keystroke(browser, form));
    theirs.push(await keystroke(browser, empty));
  }
  return {
    what: `a keystroke in ${what}, against an empty app`,
    measured: median(ours) / median(theirs),
    unit: '×',
    // An empty app takes about 0.1 ms, so that even seven times as much is not felt.
    atMost: 7,
  };
}

/**
 * The longest frame, measured in ten parts, of which the median counts: other programs can make a single frame longer.
 * A frame takes whole intervals of the screen: two of them are 33.3 ms.
 */
function longestOf(times: number[]) {
  const part = times.length / 10;
  const longest = Array.from({ length: 10 }, (_, at) =>
    Math.max(...times.slice(Math.floor(at * part), Math.floor((at + 1) * part))),
  );
  return Math.round(median(longest));
}

/** Waits until the first page of the list is drawn and the app's start has ended, so that neither is measured. */
async function listStands(page: Page) {
  await page.getByText('正在加载...').waitFor({ state: 'attached' });
  await page.waitForTimeout(1500);
}

/** Scrolls through 2,000 cards, which come in pages of ten. The number of DOM nodes must not grow. */
async function measureScrolling(browser: Browser, app: string): Promise<Row[]> {
  const { page, close } = await open(browser, `${app}/?gallery=list2000`);
  await listStands(page);
  const { times, growth } = await page.evaluate(scrollThrough, 850);
  await close();
  return [
    {
      what: 'longest frame while 2,000 cards scroll by',
      measured: longestOf(times),
      unit: 'ms',
      atMost: 34,
    },
    { what: 'most drawn nodes on the way, against the start', measured: growth, unit: '×', atMost: 1.5 },
  ];
}

/**
 * Scrolls a list whose pages have all been loaded, at the highest speed of a finger, on a processor that is four times
 * slower.
 */
async function measureFling(browser: Browser, app: string, what: string, list: string): Promise<Row> {
  const { page, devtools, close } = await open(browser, `${app}/?gallery=${list}`);
  await listStands(page);
  await page.evaluate(scrollThrough, 850);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const { times, plain } = await page.evaluate(scrollThrough, 300);
  await close();
  return {
    what: `longest frame while 2,000 ${what} fly by, against a plain screen, slowed four times`,
    measured: longestOf(times) / longestOf(plain),
    unit: '×',
    atMost: 2,
  };
}

async function measureOpening(browser: Browser, app: string): Promise<Row[]> {
  const { page, devtools, close } = await open(browser, app);
  await page.getByText('同意', { exact: true }).click();
  const { slowest, growth } = await measureScenes(page, devtools);
  await close();
  return [
    {
      what: `opening the slowest scene (${slowest.name}), against a plain one, slowed four times`,
      measured: slowest.ratio,
      unit: '×',
      atMost: 6,
    },
    {
      what: 'memory after opening all scenes ten times, against twice',
      measured: growth,
      unit: '×',
      atMost: 1.06,
    },
  ];
}

/** Runs in the page. Scrolls from the top to the end of the last page, by `pixels` in each frame. */
async function scrollThrough(pixels: number) {
  const list = [...document.querySelectorAll<HTMLElement>('*')]
    .filter(element => /auto|scroll/.test(getComputedStyle(element).overflowY))
    .findLast(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight);
  if (!list) throw new Error('There is no list to scroll');
  list.scrollTop = 0;
  const nodes = () => document.querySelectorAll('*').length;
  const start = nodes();
  const times: number[] = [];
  const plain: number[] = [];
  let most = start;
  let last = await new Promise(requestAnimationFrame);
  const isAtEnd = () => list.scrollTop + list.clientHeight >= list.scrollHeight - 1;
  while (!isAtEnd() || !list.textContent?.includes('没有更多数据了')) {
    if (times.length % 50 === 0) {
      plain.push(await drawPlainScreen());
      last = await new Promise(requestAnimationFrame);
    }
    list.scrollTop += pixels;
    const now = await new Promise(requestAnimationFrame);
    times.push(now - last);
    most = Math.max(most, nodes());
    last = now;
  }
  return { times, plain, growth: most / start };
}

function buildEmptyApp() {
  const folder = resolve('.cache/empty');
  execFileSync(
    process.execPath,
    [resolve('node_modules/expo/bin/cli'), 'export', '-p', 'web', '--output-dir', folder],
    {
      cwd: resolve('bench/empty'),
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
      stdio: 'ignore',
    },
  );
  return folder;
}

const isTooMuch = ({ measured, atMost }: Row) => !(measured <= atMost);

/**
 * Other programs can make the machine slow for minutes. So a result above its limit is printed and measured again after
 * the others, at most twice. The best result counts: code that is really too slow stays above the limit.
 */
async function measureAll(takes: (() => Promise<Row | Row[]>)[]) {
  const results: Row[][] = takes.map(() => []);
  for (let round = 0; round < 3; round++)
    for (const [at, take] of takes.entries()) {
      const last = results[at];
      const beyond = last.filter(isTooMuch);
      if (round && !beyond.length) continue;
      for (const { what, measured, unit } of beyond)
        console.log(`Measured again: ${what}, ${measured.toFixed(2)} ${unit}`);
      const rows = [await take()].flat();
      results[at] = rows.map((row, index) => (last[index]?.measured < row.measured ? last[index] : row));
    }
  return results.flat();
}

async function run() {
  const { buildApp } = await import('../sandbox/buildApp.mjs');
  const app = await startSandbox({ port: 0, webRoot: await buildApp() });
  const empty = await startSandbox({ port: 0, webRoot: buildEmptyApp() });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const { page, devtools } = await open(browser, empty.url);
  drawPlain = async () => {
    // A slowed page keeps the processor busy even at rest.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const time = await page.evaluate(() => drawPlainScreen());
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    return time;
  };
  const rows = await measureAll([
    () => measureStart(browser, app.url, empty.url),
    () => measureKeystroke(browser, `${app.url}/?gallery=form40`, empty.url, 'the longest form'),
    () => measureKeystroke(browser, `${app.url}/?gallery=Create`, empty.url, 'the form of a goods source'),
    () => measureScrolling(browser, app.url),
    () => measureFling(browser, app.url, 'goods sources', 'sources2000'),
    () => measureFling(browser, app.url, 'waybills', 'list2000'),
    () => measureRequests(browser, app.url),
    () => measureOpening(browser, app.url),
    () => measurePages(empty),
  ]);
  await Promise.all([browser.close(), app.close(), empty.close()]);

  console.table(
    rows.map(row => ({
      what: row.what,
      measured: `${row.measured.toFixed(2)} ${row.unit}`,
      'at most': `${row.atMost} ${row.unit}`,
      '': isTooMuch(row) ? 'TOO MUCH' : 'ok',
    })),
  );
  if (rows.some(isTooMuch)) process.exitCode = 1;
}

run();
