import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { Router } from '../platform/Router';
import { serviceConfig } from './ServiceConfig';
import { isChange, ServiceHttpClient } from './ServiceHttpClient';
import { isAskedSilently } from './silently';
import { refuseUnreachable, transformResult } from './transformResult';

type Kind = 'required' | 'nonNull' | 'optional' | 'list';
interface Rule<K extends Kind = Kind> {
  name: string;
  kind: K;
}

/** Neither null nor undefined: both are refused before anything is sent. */
export const required = (name: string): Rule<'required'> => ({ name, kind: 'required' });
/** Null is refused, undefined left out. */
export const nonNull = (name: string): Rule<'nonNull'> => ({ name, kind: 'nonNull' });
/** Null and undefined are left out. */
export const optional = (name: string): Rule<'optional'> => ({ name, kind: 'optional' });
/** One pair for each entry. */
export const list = (name: string): Rule<'list'> => ({ name, kind: 'list' });

/** A rule for each argument; one whose type allows null or undefined needs a rule that allows it too. */
type RulesFor<Args extends unknown[]> = {
  [At in keyof Args]-?: Rule<
    null extends Args[At]
      ? 'optional' | 'list'
      : undefined extends Args[At]
        ? 'nonNull' | 'optional' | 'list'
        : Kind
  >;
};

/** The answer of a list. */
export interface Items<Row> {
  items: Row[];
}

/** The end of every paged list: how many entries to pass over, and how many to answer. */
export type Page = [skipCount?: number, maxResultCount?: number];
export const page = [nonNull('SkipCount'), nonNull('MaxResultCount')] as const;

/** The client of one service of the server; each endpoint is one line, made by `get`, `post` or `postQuery`. */
export abstract class ServiceProxyBase {
  /** Area and name, such as "Auth/Login". */
  protected abstract readonly service: string;
  protected readonly root: string = '/api/services/';
  protected readonly headers: Record<string, string> = { Accept: 'text/plain' };

  /** Fixed when the client is built: an address that the server names later is for later clients. */
  private readonly baseUrl = serviceConfig.serviceURL;

  /** For the endpoints that the server declares without an answer: their requests ask for none. */
  protected get unanswered(): this {
    return Object.create(this, { headers: { value: {} } });
  }

  protected get<Args extends unknown[] = [], Out = unknown>(method: string, ...rules: RulesFor<Args>) {
    return (...args: Args) => this.send<Out>('GET', method + query(rules, args));
  }

  /** The input travels as JSON. */
  protected post<In = void, Out = unknown>(method: string) {
    return (input: In) => this.send<Out>('POST', method, JSON.stringify(input));
  }

  protected postQuery<Args extends unknown[], Out = unknown>(method: string, ...rules: RulesFor<Args>) {
    return (...args: Args) => this.send<Out>('POST', method + query(rules, args));
  }

  protected async send<Out>(verb: 'GET' | 'POST', path: string, body?: string | FormData): Promise<Out> {
    const url = `${this.baseUrl}${this.root}${this.service}/${path}`;
    const token = ApiTokenService.getToken();
    const headers: Record<string, string> = {
      ...this.headers,
      Authorization: `Bearer ${token}`,
      isapp: 'true',
    };
    if (typeof body === 'string') headers['Content-Type'] = 'application/json-patch+json';

    const asked = {
      url,
      token,
      isChange: isChange(url, verb),
      isAwaited: isAskedSilently() ? () => false : Router.here().isOpen,
    };
    const answer = await ServiceHttpClient.fetch(url, { method: verb, headers, body }).catch(() =>
      refuseUnreachable(asked),
    );
    return transformResult<Out>(asked, answer);
  }
}

function query(rules: Rule[], args: unknown[]) {
  const pairs = rules.flatMap(({ name, kind }, at) => {
    const value = args[at];
    if (value == null) {
      if (kind === 'required') throw refusal(name, 'must be defined and cannot be null.');
      if (kind === 'nonNull' && value === null) throw refusal(name, 'cannot be null.');
      return [];
    }
    const values = kind === 'list' ? (value as unknown[]) : [value];
    return values.map(one => `${name}=${encode(String(one))}`);
  });
  return pairs.length ? `?${pairs.join('&')}` : '';
}

export function refusal(name: string, reason: string) {
  const argument = name[0].toLowerCase() + name.slice(1).replaceAll('.', '_');
  return new Error(`The parameter '${argument}' ${reason}`);
}

/** A limit of length can cut an emoji in two, and the encoder throws on half of one. */
function encode(text: string) {
  return encodeURIComponent(
    text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, pair =>
      pair.length === 2 ? pair : '\uFFFD',
    ),
  );
}
