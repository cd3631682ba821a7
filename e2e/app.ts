import { resolve } from 'node:path';
import {
  type BrowserContext,
  test as base,
  expect,
  type Locator,
  type Page,
  type Request,
} from '@playwright/test';
import { build } from '../app.config';
import { startSandbox } from '../sandbox/server';
import { DEFAULT_DURATION } from '../src/platform/Toast';

export { expect };

export const PASSWORD = 'Test1234';
export const SMS_CODE = '123456';

interface Journey {
  /** False: the app asks for consent to the privacy policy, as at the first start. */
  hasConsented: boolean;
  /** Sends a command to the sandbox, such as playing the driver. See `sandbox/serveCommands.ts`. */
  command: <Answer = unknown>(name: string, body?: object) => Promise<Answer>;
  /** Ends the delays that the journey has set on requests, and waits until the page is drawn. */
  letThrough: () => Promise<void>;
  /** Logs in with the password and waits for the tabs. */
  login: (phone: string) => Promise<void>;
  /** Logs in another user in his own browser window. */
  openAs: (phone: string) => Promise<Page>;
  sandboxUrl: string;
  /** Errors in the journey's pages, such as exceptions and missing addresses. If there are any, the journey fails. */
  pageErrors: string[];
}

/** Each journey has its own sandbox with fresh sample data. */
export const test = base.extend<Journey>({
  hasConsented: [true, { option: true }],

  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures' names here
  sandboxUrl: async ({}, use) => {
    const sandbox = await startSandbox({ port: 0, webRoot: resolve('dist') });
    await use(sandbox.url);
    await sandbox.close();
  },
  baseURL: ({ sandboxUrl }, use) => use(sandboxUrl),

  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures' names here
  pageErrors: async ({}, use) => {
    const pageErrors: string[] = [];
    await use(pageErrors);
    expect(pageErrors).toEqual([]);
  },

  page: async ({ page, hasConsented, pageErrors }, use) => {
    watch(page, pageErrors);
    typeByKeys(page);
    await showToastsLonger(page);
    if (hasConsented) await consent(page);
    await use(page);
  },

  command: ({ request }, use) =>
    use(async (name, data = {}) => (await request.post(`/sandbox/${name}`, { data })).json()),

  letThrough: async ({ page, command }, use) => {
    const running = new Set<Request>();
    page.on('request', request => running.add(request));
    for (const end of ['requestfinished', 'requestfailed'] as const)
      page.on(end as 'requestfailed', request => running.delete(request));
    await use(async () => {
      await command('letThrough');
      await expect.poll(() => running.size).toBe(0);
      await page.evaluate(
        () => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn))),
      );
    });
  },

  login: ({ page }, use) => use(phone => enter(page, phone)),
  openAs: async ({ browser, baseURL, pageErrors }, use) => {
    const others: BrowserContext[] = [];
    await use(async phone => {
      const other = await browser.newContext({ baseURL });
      others.push(other);
      const page = await other.newPage();
      watch(page, pageErrors);
      typeByKeys(page);
      await showToastsLonger(page);
      await consent(page);
      await enter(page, phone);
      return page;
    });
    // Otherwise these pages would keep running during the next journeys.
    for (const other of others) await other.close();
  },
});

/** Records errors of scripts, and requests with status 404. */
function watch(page: Page, pageErrors: string[]) {
  page.on('pageerror', ({ message }) => pageErrors.push(message));
  page.on('console', message => {
    // The browser itself logs failed requests and connections. Journeys cause them on purpose.
    const isBrowsers = /^(Failed to load resource|WebSocket connection to)/.test(message.text());
    const isOurs = message.type() === 'error' && !isBrowsers;
    if (isOurs) pageErrors.push(message.text());
  });
  page.on('response', answer => {
    if (answer.status() === 404) pageErrors.push(answer.url());
  });
}

/** On a busy machine, a journey may look for a toast too late. */
function showToastsLonger(page: Page) {
  return page.addInitScript(duration => {
    const wait = window.setTimeout as (...timer: unknown[]) => number;
    const later = (run: unknown, time?: number, ...rest: unknown[]) =>
      wait(run, time === duration ? 10_000 : time, ...rest);
    window.setTimeout = later as typeof window.setTimeout;
  }, DEFAULT_DURATION * 1000);
}

/** Lets `fill` press a key for each character, as a user does: a field may lose keys, but take a whole text. */
function typeByKeys(page: Page) {
  Object.getPrototypeOf(page.locator('input')).fill = async function (this: Locator, text: string) {
    await this.selectText();
    await this.press('Delete');
    await this.pressSequentially(text);
  };
}

/** Writes to the app's storage before each start. */
function store(page: Page, ...entry: [key: string, value: string]) {
  return page.addInitScript(([key, value]) => {
    // A page inside an iframe has no storage, or its own.
    if (window === window.top) localStorage.setItem(key, value);
  }, entry);
}

const consent = (page: Page) =>
  store(page, `before_version_name_logistics_${build.clientKey}`, build.currentVersion);

async function enter(page: Page, phone: string) {
  // The reminder of expired papers is shown once a day. This marks it as shown.
  await store(page, `certificatesReturn-${phone}`, String(new Date().getDate()));
  await page.goto('/');
  await enterPassword(page, phone);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
}

export async function enterPassword(page: Page, phone: string, password = PASSWORD) {
  await page.getByPlaceholder('请输入登录手机号').fill(phone);
  await page.getByPlaceholder('请输入密码').fill(password);
  await page.getByRole('button', { name: '登录', exact: true }).click();
}

export async function logOut(page: Page) {
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('设置').click();
  await page.getByText('退出登录').click();
  await page.getByRole('button', { name: '确定' }).click();
}
