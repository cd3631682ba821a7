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
  return {
    get platform() {
      return sandbox.platform;
    },
    get url() {
      return sandbox.url;
    },
    logIn: (phone: string) =>
      ApiTokenService.setToken(sandbox.platform.login(sandbox.platform.accountNamed(phone)!)),
    /** A command of the sandbox's door, with its body. */
    async door(command: string, body: object = {}) {
      const answer = await fetch(`${sandbox.url}/sandbox/${command}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify(body),
      });
      return answer.json();
    },
  };
}
