import { randomUUID } from 'node:crypto';
import type { VersionAnswer } from '../src/api/UpdateApi';
import { timeText } from './Lists';
import { newAccount } from './newAccount';
import type { Account, PlatformData } from './PlatformData';
import type { BankVisit } from './pages/bank';
import { sampleData } from './samples/sampleData';
import { sampleWorld } from './world/stories/sampleWorld';
import type { Notice } from './world/World';

/** The newest versions on the update server. Set by `POST /sandbox/releaseApp` and `releaseScript`. */
interface Releases {
  app?: VersionAnswer;
  script?: { label: string; description: string; isMandatory: boolean };
}

/** All data of one sandbox: records, settings and logins. */
export class Platform {
  world = this.begin();
  records: PlatformData = sampleData(this.world);
  readonly releases: Releases = {};
  /** The address of the sandbox. `pagesUrl` is that of the platform's web pages. */
  url = '';
  pagesUrl = '';
  /** The open pages of the bank, by the id in their address. */
  readonly bankVisits = new Map<string, BankVisit>();
  private sessions = new Map<string, string>();

  /** Sends an event to all connected apps, or to those of one account. Answers their number. */
  push: (event: string, data?: unknown, to?: Account) => number = () => 0;

  reset() {
    this.world = this.begin();
    this.records = sampleData(this.world);
    this.releases.app = undefined;
    this.releases.script = undefined;
    this.bankVisits.clear();
    this.sessions.clear();
  }

  register(phone: string, password: string) {
    const account = newAccount(phone, password);
    this.records.accounts.push(account);
    return account;
  }

  login({ accountId }: Account) {
    const token = randomUUID();
    this.sessions.set(token, accountId);
    return token;
  }

  logout(token: string) {
    this.sessions.delete(token);
  }

  /** Ends all sessions of an account. */
  logoutEverywhere({ accountId }: Account) {
    for (const [token, id] of this.sessions) if (id === accountId) this.sessions.delete(token);
  }

  accountOf(token: string) {
    const id = this.sessions.get(token);
    return this.records.accounts.find(account => account.accountId === id);
  }

  accountNamed(phone: string) {
    return this.records.accounts.find(account => account.accountName === phone);
  }

  enterprise(id: string) {
    return this.world.enterprises.get(id);
  }

  get settings() {
    return this.world.settings;
  }

  private begin() {
    const world = sampleWorld();
    world.tell = notice => this.tell(notice);
    return world;
  }

  private tell({ enterpriseId, event, title, content }: Notice) {
    for (const account of this.records.accounts) {
      if (account.enterpriseId !== enterpriseId) continue;
      if (title && content) this.write(account, title, content);
      else this.push(event, undefined, account);
    }
  }

  write(account: Account, title: string, content: string) {
    const { accountId } = account;
    const message = { id: randomUUID(), accountId, title, content, creationTime: timeText(), isRead: false };
    this.records.messages.push(message);
    this.push('Auth.NewWebMessage', undefined, account);
  }
}
