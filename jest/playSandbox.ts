import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { startSandbox } from '../sandbox/server';
import { serviceConfig } from '../src/api/ServiceConfig';
import { Toast } from '../src/platform/Toast';

/** A platform for the tests of one file, which the app's clients speak to. */
export function playSandbox() {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  beforeAll(async () => {
    sandbox = await startSandbox({ port: 0 });
    serviceConfig.serviceURL = sandbox.url;
  });
  afterAll(() => {
    Toast.hide();
    return sandbox.close();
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
    logIn: (phone: string) => ApiTokenService.setToken(login(phone)),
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
