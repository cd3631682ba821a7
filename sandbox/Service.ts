import type { Platform } from './Platform';
import type { Account } from './PlatformData';
import type { Caller } from './world/rights';
import type { World } from './world/World';

/** One request to an endpoint. */
export interface Call<Input = undefined> {
  platform: Platform;
  /** The JSON body, or the query if there is no body. */
  input: Input;
  token: string;
  /** The account of the token. Without a valid token, reading this property throws, and the answer is 401. */
  readonly account: Account;
  readonly world: World;
  /** The account's enterprise, and the rights of the account. */
  readonly caller: Caller;
}

// biome-ignore lint/suspicious/noExplicitAny: every endpoint has its own input
export type Endpoint = (call: Call<any>) => unknown;

/** The endpoints of one service by name. If an endpoint returns nothing, the app gets true. */
export interface Service {
  get?: Record<string, Endpoint>;
  post?: Record<string, Endpoint>;
}

export { Refusal } from './world/Refusal';

/** The token is missing or no longer valid. */
export class Unauthorized extends Error {}

/** Invalid fields of a request, with their error messages. */
export class InvalidFields extends Error {
  constructor(readonly fields: Record<string, string>) {
    super(Object.values(fields)[0]);
  }
}

/** An uploaded file. */
export class UploadedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly content: Buffer,
  ) {}

  /** For `POST /sandbox/requests`: the size in place of the content. */
  toJSON = () => ({ name: this.name, type: this.type, size: this.content.length });
}

/** An answer that is a file. It is sent without the envelope. */
export class Download {
  constructor(
    readonly content: Buffer,
    readonly type: string,
    readonly name: string,
  ) {}
}
