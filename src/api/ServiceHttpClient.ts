import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Drawing } from '../platform/Drawing';
import { STILL_RUNNING } from './Refusal';
import { serviceConfig } from './ServiceConfig';

/** Why a request has no `Reply`. */
export const OFFLINE = '网络未连接';
export const REPEATED = '请勿重复操作！';
export const TIMED_OUT = '';

interface Reply {
  status: number;
  body: string;
}

/** A change that takes too long. Its request goes on, as the server may still make the change. */
interface Overdue {
  late: Promise<Reply>;
}

export type Answer =
  Reply | Overdue | typeof OFFLINE | typeof REPEATED | typeof STILL_RUNNING | typeof TIMED_OUT;

/** The first row whose text is part of the address counts. */
const timeoutConfig: [filterCondition: string, timeout: number][] = [
  ['OcrService', 20_000],
  ['AssignTurck', 8000],
  ['UploadFile', 8000],
  ['SubmitConsignmentPay', 8000],
  ['ConfirmPay', 8000],
];

/** Milliseconds until an `Overdue` change is aborted: a broken connection may never report an error. */
const LONGEST = 30_000;

/** The running changes, each with the answer for an equal second request. */
const writing = new Map<string, typeof REPEATED | typeof STILL_RUNNING>();

export const ServiceHttpClient = {
  async fetch(url: string, init: RequestInit): Promise<Answer> {
    if (!NetWorkStore.isConnected) return OFFLINE;
    const write = isChange(url, init.method) && `${url} ${init.body ?? ''}`;
    const twin = write && writing.get(write);
    if (twin) return twin;
    if (write) writing.set(write, REPEATED);

    const end = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const reply = send(url, { ...init, signal: end.signal }).finally(() => {
      clearTimeout(timer);
      if (!write) return;
      writing.delete(write);
      DataChanges.markOld();
    });
    const timeLimit = new Promise<typeof TIMED_OUT>(resolve => {
      timer = setTimeout(resolve, ServiceHttpClient.handleTimeout(url), TIMED_OUT);
    });
    const answer = await Promise.race([reply, timeLimit]);
    if (answer !== TIMED_OUT) return answer;

    if (!write) {
      end.abort();
      return TIMED_OUT;
    }
    writing.set(write, STILL_RUNNING);
    timer = setTimeout(() => end.abort(), LONGEST);
    return { late: reply };
  },

  handleTimeout(url: string) {
    return timeoutConfig.find(([text]) => url.includes(text))?.[1] ?? serviceConfig.timeout;
  },
};

/** Endpoints that change nothing on the server, though many use POST. They are aborted when they take too long. */
const questions = /\/((Get|Has|Valid|Check)\w*|(Auto|Post|Wx)Login|Wechat\w+List|UploadFile)$|\/OcrService\//;

/** Whether a request changes something on the server. A few changes use GET. */
export function isChange(url: string, method?: string) {
  const [path] = url.split('?');
  return method === 'GET' ? /\/(Add|Delete|Read|Send|Update)\w*$/.test(path) : !questions.test(path);
}

async function send(url: string, init: RequestInit): Promise<Reply> {
  await Drawing.end;
  const response = await fetch(url, init);
  return { status: response.status, body: await response.text() };
}
