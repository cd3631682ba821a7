import type { HubConnection } from '@microsoft/signalr';
import { when } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Events } from './Events';

/** An event from the server. */
export interface HubMessage {
  method: string;
  data?: unknown;
}

interface HubSettings {
  url: string;
  token: string;
}

/** The server calls this method for every event. */
const TARGET = 'receiveEvent';

/** Milliseconds before each attempt to connect. The last one repeats. */
const DELAYS = [0, 1000, 2000, 5000, 10_000];

const NEGOTIATION_LIMIT = 10_000;

let receiver: ((message: HubMessage) => void) | undefined;
/** Events that came before `onMessage` was called. */
let unheard: HubMessage[] = [];
let connection: HubConnection | undefined;
/** Counts the calls of `connect` and `stop`. An older attempt sees that it has changed, and ends. */
let turn = 0;

async function stayConnected({ url, token }: HubSettings) {
  const mine = ++turn;
  const { HubConnectionBuilder, LogLevel } = await import('@microsoft/signalr');

  let isBack = false;
  for (let failures = 0; mine === turn; failures++) {
    await new Promise(resolve => setTimeout(resolve, DELAYS[failures] ?? DELAYS.at(-1)));
    await when(() => NetWorkStore.isConnected);
    if (mine !== turn) return;
    const attempt = new HubConnectionBuilder()
      .withUrl(url, { accessTokenFactory: () => token, withCredentials: false, timeout: NEGOTIATION_LIMIT })
      .configureLogging(LogLevel.None)
      .build();
    connection = attempt;
    attempt.on(TARGET, (message?: HubMessage) => {
      if (mine !== turn || !message) return;
      if (receiver) receiver(message);
      else unheard.push(message);
    });
    const closed = new Promise<void>(resolve => attempt.onclose(() => resolve()));
    try {
      await attempt.start();
      failures = 0;
      // Events during the interruption are lost, so all data may be old.
      if (isBack) {
        Events.emit('reconnected');
        DataChanges.refreshSoon();
      }
      isBack = true;
      await closed;
    } catch (error) {
      // The token is invalid, and will stay so. The client gives the status only in the error's text.
      if (String(error).includes("Status code '401'")) return;
    }
  }
}

/** The real-time connection to the server. It reconnects by itself until `stop` is called. */
export const Hub = {
  onMessage(handler: (message: HubMessage) => void) {
    receiver = handler;
    for (const message of unheard) handler(message);
    unheard = [];
  },
  /** Replaces the current connection. */
  connect(settings: HubSettings) {
    Hub.stop();
    stayConnected(settings);
  },
  stop() {
    turn++;
    connection?.stop();
    connection = undefined;
    unheard = [];
  },
};
