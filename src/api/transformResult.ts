import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Toast } from '../platform/Toast';
import {
  alreadyShown,
  MISSING_RECORD,
  missing,
  NOT_KNOWN,
  NOT_KNOWN_YET,
  noAnswer,
  notShown,
  type Refusal,
  type ServerValidationError,
  STILL_RUNNING,
  TROUBLE,
} from './Refusal';
import { type Answer, OFFLINE, REPEATED, TIMED_OUT } from './ServiceHttpClient';
import { refuseToken } from './Unauthorized';

/** The request to which an answer belongs. */
interface Asked {
  url: string;
  token: string;
  /** The request changes something on the server. Without an answer, the change may or may not have been made. */
  isChange: boolean;
  /** The app has sent the request by itself, so the current loading toast is not about it. */
  isSilent?: boolean;
  /** Whether the scene that sent the request is still open. */
  isAwaited: () => boolean;
  /** Set if the server has answered a read, even if it refused. */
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

/** Only this list has a total. */
const LIST_WITH_TOTAL = '/api/services/Auth/FeedBack/GetList';

/**
 * Answers the `result` of the server's answer. After a failure it shows a toast and throws a `Refusal`. Some messages
 * are only in the `Refusal`, for the caller to show: errors in the fields of his form, and those that matter only to a
 * user who has pressed a button.
 */
export function transformResult<Out>(asked: Asked, answer: Answer): Out {
  const { url, token, isChange } = asked;
  dropIfOver(asked);
  // The query may contain a token, a phone number or a password, so reports and toasts leave it out.
  const [address] = url.split('?');

  // The first request still runs and needs the loading toast, so it is not hidden here.
  if (answer === REPEATED) throw alreadyShown();
  if (answer === STILL_RUNNING) return refuse(asked, '', undefined, noAnswer(STILL_RUNNING));
  if (answer === OFFLINE) {
    NetWorkStore.tipsNoNetWork();
    return refuse(asked, '', undefined, notShown(OFFLINE));
  }
  const overdue = new Error(`超时接口:${address}`);
  if (answer === TIMED_OUT) return refuseUnreachable(asked, overdue);
  if ('late' in answer) {
    const late = answer.late.then(
      reply => transformResult<Out>(asked, reply),
      () => refuseUnreachable(asked),
    );
    // Not every caller waits for `late`: without this, its failure would be an unhandled rejection.
    late.catch(() => {});
    return refuse(asked, '', overdue, Object.assign(noAnswer(NOT_KNOWN_YET), { late }));
  }

  const { status, body } = answer;
  // Reported only if the server gives no reason: a refusal with a reason is no error, and may contain personal data.
  const failure = new Error(`${status} ${address}`);
  const text = STATUS_TEXTS[status] ?? TROUBLE;
  const envelope = parse(body);
  asked.isAnswered = !isChange && (status === 403 || status === 404 || (status < 500 && !!envelope));
  // After a broken answer, the change may or may not have been made.
  if (isChange && !envelope && (status < 300 || status >= 500)) {
    const said = STATUS_TEXTS[status];
    return refuse(asked, said, failure, noAnswer(said ? '' : NOT_KNOWN));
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
        faults?.length ? faults : envelope && notShown(message || text),
      );
    }
    case 401:
      refuseToken(token);
      // `refuseToken` shows the login screen to a user who was logged in. A guest only sees the message.
      return refuse(asked, '', undefined, token ? [] : notShown(message || STATUS_TEXTS[403]));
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

const dateTime = /^(\d{4}-\d\d-\d\d)T(\d\d:\d\d(:\d\d)?)(\.\d+)?(\+08:00)?$/;

/**
 * Makes the fields of an answer ready to show. Null becomes undefined, so that default values apply; only `result` may
 * stay null, for "no record". "2026-12-24T08:00:00+08:00" becomes "2026-12-24 08:00:00", but not in a `timestamp`: the
 * server compares it when the record comes back.
 */
function readable(key: string, value: unknown) {
  if (typeof value === 'string') return key === 'timestamp' ? value : value.replace(dateTime, '$1 $2');
  return key === 'result' ? value : (value ?? undefined);
}

/** Answers nothing if the body is empty, is no JSON, or has none of the envelope's fields. */
function parse(body: string): Envelope | undefined {
  try {
    const envelope = JSON.parse(body, readable);
    return ['success', 'result', 'error'].some(key => key in envelope) ? envelope : undefined;
  } catch {
    return undefined;
  }
}

/** Drops the answer if another user may have logged in meanwhile. The settings that a guest has loaded still count. */
function dropIfOver({ token, isChange }: Asked) {
  if ((token || isChange) && token !== ApiTokenService.getToken())
    throw isChange ? noAnswer('') : alreadyShown();
}

/** Without any answer. */
export function refuseUnreachable(asked: Asked, report?: Error): never {
  dropIfOver(asked);
  if (asked.isChange) return refuse(asked, '', undefined, noAnswer(NOT_KNOWN));
  DataChanges.retryLater();
  if (asked.isAwaited()) NetWorkStore.tipsBadNetWork();
  return refuse(asked, '', report, notShown(UNREACHABLE));
}

/** Hides the loading toast and throws. If the user has left the scene, only a failed change shows a toast. */
function refuse(
  { isSilent, isChange, isAwaited, isAnswered }: Asked,
  toast?: string,
  report?: Error,
  reason: Refusal = [],
): never {
  if (!isSilent) Toast.hideLoading();
  if (toast && !isSilent && (isChange || isAwaited())) Toast.fail(toast);
  if (report) BugsnagHelper.notify(report);
  throw Object.assign(reason, toast && { said: toast }, isAnswered && { isAnswer: true });
}
