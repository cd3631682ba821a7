import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { serviceConfig } from './ServiceConfig';

/** Why a request has no reply. */
export const OFFLINE = '网络未连接';
export const REPEATED = '请勿重复操作！';
export const TIMED_OUT = '';

interface Reply {
  status: number;
  body: string;
}

export type Answer = Reply | typeof OFFLINE | typeof REPEATED | typeof TIMED_OUT;

/** The first row whose text occurs in the address decides. */
const timeoutConfig: [filterCondition: string, timeout: number][] = [
  ['OcrService', 20_000],
  ['AssignTurck', 8000],
  ['UploadFile', 8000],
  ['SubmitConsignmentPay', 8000],
  ['ConfirmPay', 8000],
];

/** The addresses of the running requests that change something on the server. */
const writing = new Set<string>();

export const ServiceHttpClient = {
  async fetch(url: string, init: RequestInit): Promise<Answer> {
    if (!NetWorkStore.isConnected) return OFFLINE;
    if (writing.has(url)) return REPEATED;
    if (isWrite(url, init.method)) writing.add(url);

    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeLimit = new Promise<typeof TIMED_OUT>(resolve => {
      timer = setTimeout(resolve, ServiceHttpClient.handleTimeout(url), TIMED_OUT);
    });
    try {
      return await Promise.race([send(url, init), timeLimit]);
    } finally {
      clearTimeout(timer);
      writing.delete(url);
    }
  },

  handleTimeout(url: string) {
    return timeoutConfig.find(([text]) => url.includes(text))?.[1] ?? serviceConfig.timeout;
  },
};

/** A few changes travel as GET. Uploads and the recognition of documents may run side by side. */
function isWrite(url: string, method?: string) {
  const [path] = url.split('?');
  if (method === 'GET') return /\/(Add|Delete|Read|Send|Update)\w*$/.test(path);
  return !/\/(Get|Has)\w*$|\/UploadFile$|\/OcrService\//.test(path);
}

async function send(url: string, init: RequestInit): Promise<Reply> {
  const response = await fetch(url, init);
  return { status: response.status, body: await response.text() };
}
