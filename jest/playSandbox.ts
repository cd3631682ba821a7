import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { startSandbox } from '../sandbox/server';
import { serviceConfig } from '../src/api/ServiceConfig';

/** The number of requests whose answers have not been read yet. */
let running = 0;
/** The answers to hold back, by the ends of their paths. */
const held: [path: string, until: Promise<void>][] = [];
/** The functions that let these answers through. */
const releases: (() => void)[] = [];

const { fetch: send, setImmediate: nextTurn } = globalThis;
globalThis.fetch = (url, init) => {
  const [path] = String(url).split('?');
  const at = held.findIndex(([end]) => path.endsWith(end));
  const [, until] = at < 0 ? [] : held.splice(at, 1)[0];
  const reply = send(url, init).then(answer => (until ? until.then(() => answer) : answer));
  running++;
  const end = () => void running--;
  reply.then(answer => answer.clone().arrayBuffer()).then(end, end);
  return reply;
};

/** Holds back the next answers for a path until the test calls the answered function. */
export function holdAnswers(path: string, times = 1) {
  let letThrough = () => {};
  const until = new Promise<void>(resolve => {
    letThrough = resolve;
  });
  releases.push(letThrough);
  for (let count = 0; count < times; count++) held.push([path, until]);
  return letThrough;
}

/** Waits until the app has handled the answers to all requests, and to all further requests that they cause. */
export async function settled() {
  for (let quiet = 0; quiet < 5; quiet = running ? 0 : quiet + 1)
    await new Promise(resolve => nextTurn(resolve));
}

/** Starts a sandbox for the tests of one file. The app's clients send their requests to it. */
export function playSandbox() {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  beforeAll(async () => {
    sandbox = await startSandbox({ port: 0 });
    // On a busy machine, answers may take longer than the app's normal timeout.
    Object.assign(serviceConfig, { serviceURL: sandbox.url, timeout: 60_000 });
  });
  afterAll(async () => {
    // A failed test may have left answers held back. Without this, `settled` never ends.
    for (const letThrough of releases) letThrough();
    // Without a network, the app does not repeat failed requests.
    NetWorkStore.updateConnectStatus(false);
    await settled();
    await sandbox.close();
  });
  /** Sends a request and answers the whole envelope. */
  async function ask(path: string, token = '', body?: object) {
    const answer = await fetch(path.startsWith('http') ? path : sandbox.url + path, {
      headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
      ...(body && { method: 'POST', body: JSON.stringify(body) }),
    });
    return answer.json();
  }
  const login = (phone: string) => sandbox.platform.login(sandbox.platform.accountNamed(phone)!);
  return {
    ask,
    get platform() {
      return sandbox.platform;
    },
    get url() {
      return sandbox.url;
    },
    /** Logs the app in. Answers the token. */
    logIn(phone: string) {
      const token = login(phone);
      ApiTokenService.setToken(token);
      return token;
    },
    /** Sends requests as the sample account 1380000000N. Answers the `result`, or the error's text. */
    as(account: number) {
      const token = login(`1380000000${account}`);
      return async (endpoint: string, body?: object) => {
        const { success, result, error } = await ask(`/api/services/${endpoint}`, token, body);
        return success ? result : error.message;
      };
    },
    /** Sends a command to `POST /sandbox/…`, see `sandbox/serveCommands.ts`. */
    command: (name: string, body: object = {}) => ask(`/sandbox/${name}`, '', body),
  };
}
