import { askToNotify } from './askToNotify';
import { BuildConfig } from './BuildConfig';
import { ThirdParties } from './ThirdParties';

async function load() {
  const { jpushKey } = BuildConfig;
  await ThirdParties.consent;
  if (!jpushKey) return;
  const { default: JPush } = await import('jpush-react-native');
  JPush.init({ appKey: jpushKey, channel: 'app', production: !__DEV__ });
  if (!isOff) askToNotify();
  return JPush;
}

const client = load();

/** The name by which the server sends pushes to this phone. It is remembered while push is off. */
let alias: { alias: string; sequence: number } | undefined;
let isOff = false;

export const Push = {
  async setAlias(name: string, sequence: number) {
    alias = { alias: name, sequence };
    if (!isOff) (await client)?.setAlias(alias);
  },
  async deleteAlias(sequence: number) {
    alias = undefined;
    (await client)?.deleteAlias({ sequence });
  },
  /** `stopPush` does nothing on iOS. There, deleting the alias stops the pushes. */
  async stop() {
    isOff = true;
    const push = await client;
    push?.deleteAlias({ sequence: 7 });
    push?.stopPush();
  },
  async resume() {
    isOff = false;
    const push = await client;
    if (!push) return;
    askToNotify();
    push.resumePush();
    if (alias) push.setAlias(alias);
  },
};
