import type { FastifyInstance } from 'fastify';
import { fieldGroups } from './bill/Setting';
import type { Fault, Faults, SeenRequest } from './Faults';
import type { Platform } from './Platform';
import type { Account } from './Records';

type Json = { [key: string]: unknown };

const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays values over a tree of settings; what they do not name stays. */
function lay(values: Json, over: Json) {
  for (const [key, value] of Object.entries(values)) {
    const old = over[key];
    if (isRecord(value) && isRecord(old)) lay(value, old);
    else over[key] = value;
  }
}

/** The other side of everything: tests and curious people play the platform, its people and its bad days here. */
export function serveDoor(app: FastifyInstance, platform: Platform, faults: Faults, seen: SeenRequest[]) {
  const account = (phone: string): Account => {
    const found = platform.accountNamed(phone);
    if (!found) throw new Error(`No account ${phone}`);
    return found;
  };

  // biome-ignore lint/suspicious/noExplicitAny: every command names its own body
  const commands: Record<string, (body: any) => unknown> = {
    reset() {
      platform.reset();
      faults.clear();
      seen.length = 0;
    },
    settings(values: Json) {
      lay(values, platform.settings);
      if (values.system) platform.push('System.ClientConfig.Modify');
      if (values.logistics || values.business || values.process) platform.push('Bill.SettingItems.Modify');
      if (values.fields) platform.push('System.FieldsConfig.Modify', fieldGroups(platform));
      return platform.settings;
    },
    fault: (fault: Fault) => faults.add(fault),
    requests: ({ path = '' }: { path?: string }) => seen.filter(request => request.path.includes(path)),
    logout: ({ phone }: { phone: string }) => platform.logoutEverywhere(account(phone)),
    disable({ phone, message = '账号已停用，请联系平台' }: { phone: string; message?: string }) {
      account(phone).refusal = message;
      platform.logoutEverywhere(account(phone));
    },
    push: ({ event, data, phone }: { event: string; data?: unknown; phone?: string }) =>
      platform.push(event, data, phone === undefined ? undefined : account(phone)),
  };

  for (const [name, run] of Object.entries(commands)) {
    app.post(`/sandbox/${name}`, async request => (await run(request.body ?? {})) ?? {});
  }
}
