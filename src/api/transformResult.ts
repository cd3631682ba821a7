import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Toast } from '../platform/Toast';
import {
  alreadyTold,
  MISSING_RECORD,
  missing,
  NOT_KNOWN,
  NOT_KNOWN_YET,
  type Refusal,
  type ServerValidationError,
  STILL_RUNNING,
  TROUBLE,
  unknown,
  untold,
} from './Refusal';
import { type Answer, OFFLINE, REPEATED, TIMED_OUT } from './ServiceHttpClient';
import { refuseToken } from './Unauthorized';

/** A request, as far as its answer depends on it. */
interface Asked {
  url: string;
  token: string;
  /** Without an answer nobody knows whether a change was made. */
  isChange: boolean;
  /** Whether the scene that asked is still open. */
  isAwaited: () => boolean;
  /** Set once the platform itself has answered, if only to refuse. */
  isAnswered?: boolean;
}

interface Envelope {
  success?: boolean;
  result?: { ret?: number; error?: string; totalCount?: number } | null;
  error?: { message?: string; validationErrors?: ServerValidationError[] | null } | null;
}

const UNREACHABLE = '网络不通畅';

const STATUS_TEXTS: Record<number, string> = {
  400: '参数格式错误',
  403: '当前没有操作权限',
  404: '找不到资源',
  500: '服务器繁忙，请稍后重试',
  997: '请求路由报错',
  998: '下游服务报错或下游服务不存在',
  999: '服务器繁忙，请稍后重试',
};

/** The one list whose total is read; every other list answers without. */
const LIST_WITH_TOTAL = '/api/services/Auth/FeedBack/GetList';

/**
 * Answers the `result` that the server gave. A failure is shown here; the caller gets as `Refusal` what could not be
 * said without him: the faults in his fields, and what matters only to a user who has pressed for it.
 */
export function transformResult<Out>(asked: Asked, answer: Answer): Out {
  const { url, token, isChange } = asked;
  dropIfOver(asked);
  // The query may carry a token, a phone number or a password: no report and no toast names it.
  const [address] = url.split('?');

  // Its twin still runs, and the loading toast belongs to both.
  if (answer === REPEATED) throw alreadyTold();
  if (answer === STILL_RUNNING) return refuse(asked, '', undefined, untold(STILL_RUNNING));
  if (answer === OFFLINE) {
    NetWorkStore.tipsNoNetWork();
    return refuse(asked, '', undefined, untold(OFFLINE));
  }
  const overdue = new Error(`超时接口:${address}`);
  if (answer === TIMED_OUT) return refuseUnreachable(asked, overdue);
  if ('late' in answer) {
    const late = answer.late.then(
      reply => transformResult<Out>(asked, reply),
      () => refuseUnreachable(asked),
    );
    // Not everybody waits for it.
    late.catch(() => {});
    return refuse(asked, '', overdue, Object.assign(unknown(NOT_KNOWN_YET), { late }));
  }

  const { status, body } = answer;
  // A server that says why it refuses has not failed, and what it says may hold names and numbers.
  const failure = new Error(`${status} ${address}`);
  const text = STATUS_TEXTS[status] ?? TROUBLE;
  const envelope = parse(body);
  asked.isAnswered = !isChange && (status === 403 || status === 404 || (status <= 500 && !!envelope));
  // A broken answer may stand for a change that was made.
  if (isChange && !envelope && (status < 300 || status >= 500)) {
    const said = STATUS_TEXTS[status];
    return refuse(asked, said, failure, unknown(said ? '' : NOT_KNOWN));
  }
  const message = envelope?.error?.message;
  switch (status) {
    case 200:
      if (!envelope) return refuse(asked, TROUBLE, failure);
      return unwrap(asked, address, envelope) as Out;
    case 400: {
      const faults = envelope?.error?.validationErrors;
      return refuse(
        asked,
        envelope ? '' : text,
        envelope ? undefined : failure,
        faults?.length ? faults : envelope && untold(message || text),
      );
    }
    case 401:
      refuseToken(token);
      // Whoever loses a session is led to the login; a guest has lost nothing and is told.
      return refuse(asked, '', undefined, token ? [] : untold(message || STATUS_TEXTS[403]));
    case 403:
    case 500:
      if (message === MISSING_RECORD) return refuse(asked, '', undefined, missing());
      return refuse(asked, message || text, message ? undefined : failure);
    case 999:
      return refuse(asked, message || text, message ? undefined : failure);
    case 997:
    case 998:
      return refuse(asked, text);
    default:
      return refuse(asked, text, failure);
  }
}

function unwrap(asked: Asked, address: string, { success, result, error }: Envelope) {
  if (success === false) return refuse(asked, error?.message || TROUBLE);
  if (result?.ret === -1) return refuse(asked, result.error || TROUBLE);
  if (result?.totalCount && result.totalCount > 0 && !address.includes(LIST_WITH_TOTAL)) {
    Toast.fail(`${address} :totalCount不为0`, 5000);
    return refuse(asked);
  }
  return result;
}

const dateTime = /^(\d{4}-\d\d-\d\d)T(\d\d:\d\d(:\d\d)?)(\.\d+)?$/;

/**
 * Fields without a value are left out, so that defaults hold for them; a `result` of null means that there is no record.
 * Of a time such as "2026-12-24T08:00:00" the "T" is for machines.
 */
function readable(key: string, value: unknown) {
  if (typeof value === 'string') return value.replace(dateTime, '$1 $2');
  return key === 'result' ? value : (value ?? undefined);
}

/** Nothing, no JSON and JSON without the envelope count alike: there is nothing to read. */
function parse(body: string): Envelope | undefined {
  try {
    const envelope = JSON.parse(body, readable);
    return ['success', 'result', 'error'].some(key => key in envelope) ? envelope : undefined;
  } catch {
    return undefined;
  }
}

/** An answer to a session that has ended meanwhile neither counts nor speaks. */
function dropIfOver({ token, isChange }: Asked) {
  if (token && token !== ApiTokenService.getToken()) throw isChange ? unknown('') : alreadyTold();
}

/** No reply at all. */
export function refuseUnreachable(asked: Asked, report?: Error): never {
  dropIfOver(asked);
  if (asked.isChange) return refuse(asked, '', undefined, unknown(NOT_KNOWN));
  DataChanges.miss();
  if (asked.isAwaited()) NetWorkStore.tipsBadNetWork();
  return refuse(asked, '', report, untold(UNREACHABLE));
}

/** A loading toast never outlives its request; any other toast stays. Who has left a scene hears nothing of what it read. */
function refuse(
  { isChange, isAwaited, isAnswered }: Asked,
  toast?: string,
  report?: Error,
  reason: Refusal = [],
): never {
  Toast.hideLoading();
  if (toast && (isChange || isAwaited())) Toast.fail(toast);
  if (report) BugsnagHelper.notify(report);
  throw Object.assign(reason, toast && { said: toast }, isAnswered && { isAnswer: true });
}
