import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Toast } from '../platform/Toast';
import { type Answer, OFFLINE, REPEATED, TIMED_OUT } from './ServiceHttpClient';
import { refuseToken } from './Unauthorized';

/** A fault that the server found in a field of the request; they come with status 400. */
export interface ValidationError {
  MemberNames: string[];
  ErrorMessage: string;
}

interface Envelope {
  success?: boolean;
  result?: { ret?: number; error?: string; totalCount?: number } | null;
  error?: { message?: string; validationErrors?: ValidationError[] | null } | null;
}

const TROUBLE = '呀，出了一点小状况!';
const MISSING_RECORD = '数据不存在';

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
 * Answers the `result` that the server gave. Every failure is shown here; the caller gets the faults that the
 * server found in its fields, or an empty list.
 */
export function transformResult<Out>(url: string, answer: Answer, token: string): Out {
  // The query may carry a token, a phone number or a password: no report and no toast names it.
  const [address] = url.split('?');

  // Its twin still runs, and the loading toast belongs to both.
  if (answer === REPEATED) throw [];
  if (answer === OFFLINE) {
    NetWorkStore.tipsNoNetWork();
    return refuse();
  }
  if (answer === TIMED_OUT) {
    NetWorkStore.tipsBadNetWork();
    return refuse('', new Error(`超时接口:${address}`));
  }

  const { status, body } = answer;
  const text = STATUS_TEXTS[status] ?? TROUBLE;
  const envelope = parse(body);
  const message = envelope?.error?.message;
  switch (status) {
    case 200:
      if (body && !envelope) return refuse(TROUBLE, new Error(`${status} ${address}`));
      return unwrap(address, envelope) as Out;
    case 400:
      return refuse(
        envelope ? '' : text,
        new Error(message || text),
        envelope?.error?.validationErrors ?? [],
      );
    case 401:
      refuseToken(token);
      return refuse('', new Error(`${status} ${address}`));
    case 403:
    case 500:
      return refuse(message === MISSING_RECORD ? '' : message || text, message);
    case 999:
      return refuse(message || text, message);
    case 997:
    case 998:
      return refuse(text);
    default:
      return refuse(text, new Error(`${status} ${address}`));
  }
}

function unwrap(address: string, envelope?: Envelope) {
  const { success, result, error } = envelope ?? {};
  if (success === false) return refuse(error?.message, error?.message);
  if (result?.ret === -1) return refuse(result.error);
  if (result?.totalCount && result.totalCount > 0 && !address.includes(LIST_WITH_TOTAL)) {
    Toast.fail(`${address} :totalCount不为0`, 5000);
    return refuse();
  }
  return result;
}

/** Nothing and no JSON count alike: there is nothing to read. */
function parse(body: string): Envelope | undefined {
  try {
    return JSON.parse(body) ?? undefined;
  } catch {
    return undefined;
  }
}

/** No reply at all: the caller gets the HTTP client's own error. */
export function refuseUnreachable(error: unknown): never {
  NetWorkStore.tipsBadNetWork();
  return refuse('', undefined, error);
}

/** A loading toast never outlives its request; any other toast stays. */
function refuse(toast?: string, report?: Error | string, reason: unknown = []): never {
  Toast.hideLoading();
  if (toast) Toast.fail(toast);
  if (report) BugsnagHelper.notify(report);
  throw reason;
}
