import type { Platform } from './Platform';
import type { Account } from './PlatformData';
import type { Caller } from './world/rights';
import type { World } from './world/World';

/** One request as an endpoint sees it. */
export interface Call<Input = undefined> {
  platform: Platform;
  /** The JSON body, or the query where there is none. */
  input: Input;
  token: string;
  /** The account that the token belongs to. Reading it without a living token answers 401. */
  readonly account: Account;
  readonly world: World;
  /** The account's enterprise with what the account may do for it. */
  readonly caller: Caller;
}

// biome-ignore lint/suspicious/noExplicitAny: every endpoint names its own input
export type Endpoint = (call: Call<any>) => unknown;

/** The endpoints of one service by name. What answers nothing answers true on the wire. */
export interface Service {
  get?: Record<string, Endpoint>;
  post?: Record<string, Endpoint>;
}

export { Refusal } from './world/Refusal';

/** No token, or one that has died. */
export class Unauthorized extends Error {}

/** Fields that the platform does not take, by their server name. */
export class InvalidFields extends Error {
  constructor(readonly fields: Record<string, string>) {
    super(Object.values(fields)[0]);
  }
}

/** A file that came as part of a form. */
export class UploadedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly content: Buffer,
  ) {}

  /** In the list of requests the size says enough. */
  toJSON = () => ({ name: this.name, type: this.type, size: this.content.length });
}

/** An answer that is a file instead of a record, and goes out without the envelope. */
export class Download {
  constructor(
    readonly content: Buffer,
    readonly type: string,
    readonly name: string,
  ) {}
}
