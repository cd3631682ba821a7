import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { startSandbox } from '../sandbox/server';
import { serviceConfig } from '../src/api/ServiceConfig';

/** How many requests are on their way, until their answers have been read. */
let running = 0;
/** The answers that are kept back, by the ends of their paths. */
const held: [path: string, until: Promise<void>][] = [];
/** Let them through. */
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

/** Keeps back what the next requests for a path are answered, until the function that comes back is called. */
export function holdAnswers(path: string, times = 1) {
  let letThrough = () => {};
  const until = new Promise<void>(resolve => {
    letThrough = resolve;
  });
  releases.push(letThrough);
  for (let count = 0; count < times; count++) held.push([path, until]);
  return letThrough;
}

/** Waits until all requests are answered, those too that an answer leads to, and the app has dealt with the answers. */
export async function settled() {
  for (let quiet = 0; quiet < 5; quiet = running ? 0 : quiet + 1)
    await new Promise(resolve => nextTurn(resolve));
}

/** A platform for the tests of one file, which the app's clients speak to. */
export function playSandbox() {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  beforeAll(async () => {
    sandbox = await startSandbox({ port: 0 });
    // On a busy machine an answer may take longer than a user would wait.
    Object.assign(serviceConfig, { serviceURL: sandbox.url, timeout: 60_000 });
  });
  afterAll(async () => {
    // A test that failed has let nothing through, and would be waited for for ever.
    for (const letThrough of releases) letThrough();
    // Without a line nothing that is missing is asked for again.
    NetWorkStore.updateConnectStatus(false);
    await settled();
    await sandbox.close();
  });
  /** An answer of the platform, whole. */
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
    /** Answers the token with which the app's requests go out from now on. */
    logIn(phone: string) {
      const token = login(phone);
      ApiTokenService.setToken(token);
      return token;
    },
    /** What an endpoint answers the sample account of this number, or the sentence with which it refuses. */
    as(account: number) {
      const token = login(`1380000000${account}`);
      return async (endpoint: string, body?: object) => {
        const { success, result, error } = await ask(`/api/services/${endpoint}`, token, body);
        return success ? result : error.message;
      };
    },
    /** A command of the sandbox's door, with its body. */
    door: (command: string, body: object = {}) => ask(`/sandbox/${command}`, '', body),
  };
}
