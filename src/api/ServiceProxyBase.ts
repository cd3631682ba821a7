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

/** Null and undefined throw before anything is sent. */
export const required = (name: string): Rule<'required'> => ({ name, kind: 'required' });
/** Null throws, undefined is left out. */
export const nonNull = (name: string): Rule<'nonNull'> => ({ name, kind: 'nonNull' });
/** Null and undefined are left out. */
export const optional = (name: string): Rule<'optional'> => ({ name, kind: 'optional' });
/** An array, sent as one parameter for each entry. */
export const list = (name: string): Rule<'list'> => ({ name, kind: 'list' });

/** One rule for each argument. The compiler checks that the rule allows null and undefined where the type does. */
type RulesFor<Args extends unknown[]> = {
  [At in keyof Args]-?: Rule<
    null extends Args[At]
      ? 'optional' | 'list'
      : undefined extends Args[At]
        ? 'nonNull' | 'optional' | 'list'
        : Kind
  >;
};

export interface Items<Row> {
  items: Row[];
}

/** The last two parameters of every paged list. */
export type Page = [skipCount?: number, maxResultCount?: number];
export const page = [nonNull('SkipCount'), nonNull('MaxResultCount')] as const;

/** The client of one service of the server. Each endpoint is one line with `get`, `post` or `postQuery`. */
export abstract class ServiceProxyBase {
  /** For example "Auth/Login". */
  protected abstract readonly service: string;
  protected readonly root: string = '/api/services/';
  protected readonly headers: Record<string, string> = { Accept: 'text/plain' };

  /** Set once: if the server names a new address later, only new clients use it. */
  private readonly baseUrl = serviceConfig.serviceURL;

  /** For endpoints without an answer. Their requests have no `Accept` header. */
  protected get unanswered(): this {
    return Object.create(this, { headers: { value: {} } });
  }

  protected get<Args extends unknown[] = [], Out = unknown>(method: string, ...rules: RulesFor<Args>) {
    return (...args: Args) => this.send<Out>('GET', method + query(rules, args));
  }

  /** Sends the input as JSON. */
  protected post<In = void, Out = unknown>(method: string) {
    return (input: In) => this.send<Out>('POST', method, JSON.stringify(input));
  }

  protected postQuery<Args extends unknown[], Out = unknown>(method: string, ...rules: RulesFor<Args>) {
    return (...args: Args) => this.send<Out>('POST', method + query(rules, args));
  }

  protected async send<Out>(verb: 'GET' | 'POST', path: string, body?: BodyInit): Promise<Out> {
    const url = `${this.baseUrl}${this.root}${this.service}/${path}`;
    const token = ApiTokenService.getToken();
    const headers: Record<string, string> = {
      ...this.headers,
      Authorization: `Bearer ${token}`,
      isapp: 'true',
    };
    if (typeof body === 'string') headers['Content-Type'] = 'application/json-patch+json';

    const isSilent = isAskedSilently();
    const asked = {
      url,
      token,
      isSilent,
      isChange: isChange(url, verb),
      isAwaited: isSilent ? () => false : Router.here().isOpen,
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

/** `encodeURIComponent` throws on half an emoji, which remains when `maxLength` cuts a text. */
function encode(text: string) {
  return encodeURIComponent(
    text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, pair =>
      pair.length === 2 ? pair : '\uFFFD',
    ),
  );
}
