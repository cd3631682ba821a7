import type { FastifyInstance } from 'fastify';
import { sides } from './commands/sides';
import type { Fault, Faults, SeenRequest } from './Faults';
import type { Platform } from './Platform';
import type { Account } from './PlatformData';
import { say } from './services/mine/FeedBack';
import { fieldGroups } from './services/settings/Setting';
import { releaseApp, releaseScript } from './updates';
import { Refusal } from './world/Refusal';

type Json = { [key: string]: unknown };

const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Merges values into the settings. Null removes a setting. */
function lay(values: Json, over: Json) {
  for (const [key, value] of Object.entries(values)) {
    const old = over[key];
    if (value === null) delete over[key];
    else if (isRecord(value) && isRecord(old)) lay(value, old);
    else over[key] = value;
  }
}

/**
 * Serves the commands of the sandbox: `POST /sandbox/<command>` with a JSON body. With them, tests and developers act
 * as the people who do not use this app (`commands/sides.ts`), change settings, and make the network or the server fail
 * (`Faults.ts`). If an action is not allowed, the answer is 409 with the reason.
 */
export function serveCommands(app: FastifyInstance, platform: Platform, faults: Faults, seen: SeenRequest[]) {
  const account = (phone: string): Account => {
    const found = platform.accountNamed(phone);
    if (!found) throw new Error(`No account ${phone}`);
    return found;
  };

  // biome-ignore lint/suspicious/noExplicitAny: every command has its own body
  const commands: Record<string, (body: any) => unknown> = {
    /** Restores the sample data. */
    reset() {
      platform.reset();
      faults.clear();
      seen.length = 0;
    },
    /** Changes settings of the platform, see `samples/Settings.ts`. */
    settings(values: Json) {
      lay(values, platform.settings);
      if (values.system) platform.push('System.ClientConfig.Modify');
      if (['logistics', 'business', 'process', 'app', 'rules'].some(group => group in values))
        platform.push('Bill.SettingItems.Modify');
      if (values.fields) platform.push('System.FieldsConfig.Modify', fieldGroups(platform));
      return platform.settings;
    },
    fault: (fault: Fault) => faults.add(fault),
    clearFaults: () => faults.clear(),
    /** Ends the delays of faults. */
    letThrough: ({ path }: Partial<Fault>) => faults.letThrough(path),
    /** Answers the requests of the app. */
    requests: ({ path = '' }: { path?: string }) => seen.filter(request => request.path.includes(path)),
    /** Changes any fields of an account, such as `mayPublish` or `enterpriseId`. */
    account: ({ phone, ...values }: { phone: string } & Partial<Account>) =>
      void Object.assign(account(phone), values),
    logout: ({ phone }: { phone: string }) => platform.logoutEverywhere(account(phone)),
    disable({ phone, message = '账号已停用，请联系平台' }: { phone: string; message?: string }) {
      const refused = account(phone);
      refused.refusal = message;
      platform.push('Auth.NotifyUserOffline', { msg: message }, refused);
      platform.logoutEverywhere(refused);
    },
    message: ({ phone, title, content }: { phone: string; title: string; content: string }) =>
      platform.write(account(phone), title, content),
    /** The platform answers the account's newest feedback. */
    reply({ phone, content }: { phone: string; content: string }) {
      const { accountId } = account(phone);
      const [thread] = platform.records.feedback
        .filter(each => each.accountId === accountId)
        .sort((a, b) => b.operTime.localeCompare(a.operTime));
      if (!thread) throw new Error(`${phone} has sent no feedback`);
      say(thread, 'fromPlate', content);
      platform.push('Auth.NewWebMessage', undefined, account(phone));
    },
    releaseApp: (given: object) => releaseApp(platform, given),
    releaseScript: (given: object) => releaseScript(platform, given),
    push: ({ event, data, phone }: { event: string; data?: unknown; phone?: string }) =>
      platform.push(event, data, phone === undefined ? undefined : account(phone)),
  };

  for (const [name, run] of Object.entries(sides)) commands[name] = input => run(platform, input);

  for (const [name, run] of Object.entries(commands)) {
    app.post(`/sandbox/${name}`, async (request, reply) => {
      try {
        return (await run(request.body ?? {})) ?? {};
      } catch (error) {
        if (error instanceof Refusal) return reply.code(409).send({ message: error.message });
        throw error;
      }
    });
  }
}
