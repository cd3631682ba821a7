import type { HubConnection } from '@microsoft/signalr';
import { when } from 'mobx';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';

/** What the server says to the app. */
export interface HubMessage {
  method: string;
  data?: unknown;
}

interface HubSettings {
  url: string;
  token: string;
}

/** The server calls this one method, whatever it has to say. */
const TARGET = 'receiveEvent';

/** Milliseconds before each attempt; the last one repeats. */
const DELAYS = [0, 1000, 2000, 5000, 10_000];

const NEGOTIATION_LIMIT = 10_000;

let receiver: ((message: HubMessage) => void) | undefined;
/** What the server said before anybody listened. */
let unheard: HubMessage[] = [];
let connection: HubConnection | undefined;
/** Counts the calls of connect and stop; what an earlier one began ends by itself. */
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
      // What was said meanwhile is lost.
      if (isBack) DataChanges.announce();
      isBack = true;
      await closed;
    } catch (error) {
      // The client names the status only in its text. A dead token never comes to life again.
      if (String(error).includes("Status code '401'")) return;
    }
  }
}

/** The one real-time connection to the server. It comes back by itself until it is stopped. */
export const Hub = {
  onMessage(handler: (message: HubMessage) => void) {
    receiver = handler;
    for (const message of unheard) handler(message);
    unheard = [];
  },
  /** Replaces the connection that stands. */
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
