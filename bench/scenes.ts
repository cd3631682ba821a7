import type { CDPSession, Page } from '@playwright/test';
import { enterPassword } from '../e2e/app';
import { type Visitor, visits } from '../e2e/visits';
import type { SceneKey } from '../src/platform/SceneTable';
import { authScenes } from '../src/scene/auth/scenes';
import { billsScenes } from '../src/scene/bills/scenes';
import { carrierScenes } from '../src/scene/carrier/scenes';
import { choosersScenes } from '../src/scene/choosers/scenes';
import { fleetScenes } from '../src/scene/fleet/scenes';
import { mineScenes } from '../src/scene/mine/scenes';
import { payScenes } from '../src/scene/pay/scenes';
import { sourceScenes } from '../src/scene/source/scenes';
import { median } from './median';

type Params = Record<string, unknown>;

/** Global variables in the page: the app's router, and the last parameters of each scene. */
declare const Router: {
  push(scene: string, params?: Params): void;
  popTo(scene: string): void;
  currentScene: string;
};
declare const opened: Record<string, Params | undefined>;

const tables = [
  mineScenes,
  fleetScenes,
  sourceScenes,
  carrierScenes,
  billsScenes,
  authScenes,
  payScenes,
  choosersScenes,
];
const all = ['ModifyPwd', 'RegScreen', 'ForgetPassword', ...tables.flatMap(Object.keys)];

/** Opens every scene in the browser. */
class PageVisitor implements Visitor {
  /** The last answer of each endpoint, by service and method, such as "Car/GetCarDetail". */
  private readonly answers = new Map<string, { result: unknown[] | { items: unknown[] } }>();
  private running = 0;

  constructor(private readonly page: Page) {
    page.on('request', () => this.running++);
    page.on('requestfailed', () => this.running--);
    page.on('requestfinished', async request => {
      const answer = await request.response();
      const address = new URL(request.url()).pathname.split('/').slice(-2).join('/');
      if (answer?.headers()['content-type']?.includes('json'))
        this.answers.set(address, await answer.json().catch(() => undefined));
      this.running--;
    });
  }

  async open(scene: string, params: object = {}) {
    await this.page.evaluate(([name, given]) => Router.push(name, given), [
      scene,
      JSON.parse(JSON.stringify(params)),
    ] as const);
    await this.rest();
  }

  async press(label: string) {
    const { page } = this;
    await page
      .getByText(label, { exact: true })
      .or(page.getByLabel(label, { exact: true }))
      .filter({ visible: true })
      .last()
      .click();
  }

  async rest() {
    do await this.page.waitForTimeout(100);
    while (this.running > 0);
  }

  // biome-ignore lint/suspicious/noExplicitAny: records of every kind
  async told(address: string, fits: (record: any) => unknown = () => true) {
    const { result } = this.answers.get(address) ?? {};
    return (Array.isArray(result) ? result : result?.items)?.find(fits);
  }
}

/** Opens every scene once, to load it, and stores its parameters in the page's `opened`. */
async function visitAll(page: Page) {
  await page.evaluate(() => {
    const { push } = Router;
    Object.assign(globalThis, { opened: {} });
    Router.push = (scene, params) => {
      opened[scene] = params;
      push(scene, params);
    };
  });
  const visitor = new PageVisitor(page);
  const others = all.filter(name => !(name in visits));
  for (const name of [...others, ...Object.keys(visits)]) {
    const params = await visits[name as SceneKey]?.(visitor);
    const scene = () => page.evaluate(() => Router.currentScene);
    if ((await scene()) !== name) await visitor.open(name, params ?? undefined);
    if ((await scene()) !== name) throw new Error(`${name} does not open`);
    await page.evaluate(() => Router.popTo('MainScreen'));
    await page.waitForTimeout(400);
  }
}

/** Runs in the page. Opens and closes every scene, and compares the time until each is drawn with a plain screen's. */
async function openAll() {
  const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));
  const ratios: Record<string, number> = {};
  let plain = 0;
  for (const [at, [name, params]] of Object.entries(opened).entries()) {
    if (at % 10 === 0) plain = await drawPlainScreen();
    const start = performance.now();
    Router.push(name, params);
    await new Promise(requestAnimationFrame);
    await wait(0);
    ratios[name] = (performance.now() - start) / plain;
    await wait(100);
    Router.popTo('MainScreen');
    await wait(100);
  }
  return ratios;
}

/**
 * The memory of the app's objects and DOM nodes. The browser's own memory is not counted, as it always grows: compiled
 * code, cached styles and the records of the developer tools.
 */
async function heldBytes(devtools: CDPSession) {
  let text = '';
  const take = ({ chunk }: { chunk: string }) => {
    text += chunk;
  };
  devtools.on('HeapProfiler.addHeapSnapshotChunk', take);
  await devtools.send('HeapProfiler.collectGarbage');
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', take);
  const { snapshot, nodes, strings } = JSON.parse(text);
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, name, size] = ['type', 'name', 'self_size'].map(field => fields.indexOf(field));
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length)
    if (types[type][nodes[at + type]] !== 'code' && !strings[nodes[at + name]].startsWith('blink::'))
      bytes += nodes[at + size];
  return bytes;
}

/** Finds the slowest scene to open, and the growth of memory after opening and closing all scenes ten times. */
export async function measureScenes(page: Page, devtools: CDPSession) {
  await enterPassword(page, '13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await visitAll(page);
  await page.evaluate(openAll);
  const before = await heldBytes(devtools);

  const rounds: Record<string, number>[] = [];
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  for (let round = 3; round <= 10; round++) rounds.push(await page.evaluate(openAll));
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const growth = (await heldBytes(devtools)) / before;

  const [slowest] = Object.keys(rounds[0])
    .map(name => ({ name, ratio: median(rounds.map(ratios => ratios[name])) }))
    .sort((one, other) => other.ratio - one.ratio);
  return { slowest, growth };
}
