/*
 * Runs the service proxies against a real HTTP server in the same process and compares the
 * requests that arrive with the expected ones. The server records each request in `seen` and then
 * answers with a fixed success envelope, so a test awaits the call first and reads the record
 * afterwards. The server must be listening, and its address stored in `serviceConfig`, before a
 * proxy is constructed. Other tests check that forbidden nulls are stopped, either at the call or
 * by the compiler.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AccountServiceProxy } from './auth/AccountServiceProxy';
import { CarServiceProxy } from './auth/CarServiceProxy';
import { FileServiceProxy } from './auth/FileServiceProxy';
import { LoginServiceProxy } from './auth/LoginServiceProxy';
import { EvaluateServiceServiceProxy } from './bill/EvaluateServiceServiceProxy';
import { PayArouseServiceProxy } from './bill/PayArouseServiceProxy';
import { SettingServiceProxy } from './bill/SettingServiceProxy';
import { WalletServiceProxy } from './payCenter/WalletServiceProxy';
import { serviceConfig } from './ServiceConfig';

// Node's `fetch` is that of browsers.
jest.mock('../platform/LocalFile', () => jest.requireActual('../platform/LocalFile.web'));

const JSON_TYPE = 'application/json-patch+json';
/**
 * Null typed as `never`, which fits every parameter type, so the checks at run time can be reached
 * past the compiler.
 */
const none = null as never;

let seen: { line: string; accept?: string; type?: string; body: string }[] = [];

/**
 * Callers pass the same request twice: once for its head and once as the stream of its body. The
 * entry is added after the whole body has been read.
 */
async function read({ method, url, headers }: IncomingMessage, chunks: AsyncIterable<Buffer>) {
  let body = '';
  for await (const chunk of chunks) body += chunk;
  // The pattern ends at "Bearer" so that it also matches with an empty token, when `fetch` trims
  // the space at the end of the header.
  expect(headers).toMatchObject({ authorization: expect.stringMatching(/^Bearer/), isapp: 'true' });
  // `fetch` itself sends "*/*" where the app sets no header.
  const accept = headers.accept === '*/*' ? undefined : headers.accept;
  seen.push({ line: `${method} ${url}`, accept, type: headers['content-type'], body });
}

const server = createServer(async (request, response) => {
  await read(request, request);
  // The tests expect the bare "answer", so they also cover the unwrapping of `result`.
  response.end('{"success":true,"result":"answer"}');
});

beforeAll(async () => {
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>(resolve => server.listen(0, resolve));
  serviceConfig.serviceURL = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());
// Without this, the comparisons with the whole list would also see requests of earlier tests.
beforeEach(() => {
  seen = [];
});

/**
 * Functions, not instances: a proxy copies the server address when it is constructed, and the
 * tables below are built before `beforeAll` has set it.
 */
const login = () => new LoginServiceProxy();
const car = () => new CarServiceProxy();
const wallet = () => new WalletServiceProxy();

// Each row holds a title, the call, the expected request line and, if needed, what differs from a
// plain request that accepts text and has no body.
test.each<[string, () => Promise<unknown>, string, { accept?: string; type?: string; body?: string }?]>([
  [
    'Chinese, a space, & and half an emoji are encoded',
    () => new SettingServiceProxy().getSetting('业务 a&b', 'x\ud83d'),
    'GET /api/services/Bill/Setting/GetSetting?SettingName=%E4%B8%9A%E5%8A%A1%20a%26b&Key=x%EF%BF%BD',
  ],
  [
    'null and undefined are left out; an empty text, 0 and false are sent',
    () => car().getAvailableCarByOrgCode('', null, false, undefined, 0, undefined, false, undefined, 0, 20),
    'GET /api/services/Auth/Car/GetAvailableCarByOrgCode' +
      '?Condition.Key=&Condition.IsHead=false&Condition.CarAge=0&Condition.IsDai=false&SkipCount=0&MaxResultCount=20',
  ],
  [
    'a list becomes one parameter for each entry',
    () => wallet().getBankCardList(['a', 'b'], 0, 10),
    'GET /api/services/PayCenter/Wallet/GetBankCardList' +
      '?Condition.EnterpriceId=a&Condition.EnterpriceId=b&SkipCount=0&MaxResultCount=10',
  ],
  [
    'an empty list adds nothing, not even a question mark',
    () => wallet().getBankCardList([]),
    'GET /api/services/PayCenter/Wallet/GetBankCardList',
  ],
  [
    'PayArouse has no prefix',
    () => new PayArouseServiceProxy().hasAppWallet(),
    'GET /Bill/PayArouse/HasAppWallet',
  ],
  ['a POST without a body', () => login().loginOut(), 'POST /api/services/Auth/Login/LoginOut'],
  [
    'a POST with a query and without an answer',
    () => car().createAvailableCar('7'),
    'POST /api/services/Auth/Car/CreateAvailableCar?carID=7',
    { accept: undefined },
  ],
  [
    'a JSON body with null and without undefined',
    () => wallet().validPayPassword({ payPassword: none, belong: undefined }),
    'POST /api/services/PayCenter/Wallet/ValidPayPassword',
    { type: JSON_TYPE, body: '{"payPassword":null}' },
  ],
  [
    'a JSON body without an answer',
    () => new EvaluateServiceServiceProxy().addEvaluateInfoByDriver({}),
    'POST /api/services/Bill/EvaluateService/AddEvaluateInfoByDriver',
    { accept: undefined, type: JSON_TYPE, body: '{}' },
  ],
])('sends %s', async (_name, call, line, rest = {}) => {
  await expect(call()).resolves.toBe('answer');
  // `rest` comes last, so an explicit `accept: undefined` replaces the default. Comparing the
  // whole list also proves that the call sent exactly one request.
  expect(seen).toEqual([{ line, accept: 'text/plain', type: undefined, body: '', ...rest }]);
});

test('sends a file with its name as form data', async () => {
  const file = new File(['content'], '合同.pdf', { type: 'application/pdf' });
  await new FileServiceProxy().uploadFile('headPic', file);
  // Checked piece by piece, because the boundary in the type and body differs with each request.
  const [{ line, accept, type, body }] = seen;
  expect(line).toBe('POST /api/services/Auth/File/UploadFile');
  expect(accept).toBe('text/plain');
  // `fetch` adds this type with its boundary; `send` sets a content type just for bodies that are
  // strings.
  expect(type).toMatch(/^multipart\/form-data; boundary=/);
  expect(body).toMatch(/name="Scope"\r\n\r\nheadPic\r\n/);
  expect(body).toMatch(
    /name="File"; filename="合同.pdf"\r\nContent-Type: application\/pdf\r\n\r\ncontent\r\n/,
  );
});

// The messages show the converted name: "Condition.IsDai" gets a small first letter and an
// underscore for the dot, which gives "condition_IsDai".
test.each<[string, () => unknown]>([
  [
    "The parameter 'wxcode' must be defined and cannot be null.",
    () => login().getWxOpenId('wechatSet', none),
  ],
  [
    "The parameter 'condition_IsDai' must be defined and cannot be null.",
    () => car().getAvailableCarByOrgCode('', '', true, 'none', 0, '', undefined as never),
  ],
  ["The parameter 'skipCount' cannot be null.", () => car().getNoUseCarList('', none)],
  ["The parameter 'scope' cannot be null.", () => new FileServiceProxy().uploadFile(none, none)],
  ["The parameter 'file' cannot be null.", () => new FileServiceProxy().uploadFile('headPic', none)],
])('throws at the call, before anything is sent: %s', (message, call) => {
  // The query is built before `send` is entered, so the error is thrown directly and not as a
  // rejected promise.
  expect(call).toThrow(new Error(message));
  expect(seen).toEqual([]);
});

test('the compiler rejects null where a parameter must not be null', () => {
  const calls = [
    // @ts-expect-error: required
    () => login().getWxOpenId('wechatSet', null),
    // @ts-expect-error: `SkipCount` must not be null
    () => car().getNoUseCarList('', null),
    // @ts-expect-error: `headPicture` must not be null
    () => new AccountServiceProxy().updateAccountHeadPicture({ id: '', headPicture: null }),
  ];
  // The last call is not run: `post` has no rules at run time, so a null inside its input is
  // stopped by the compiler alone.
  expect(calls[0]).toThrow();
  expect(calls[1]).toThrow();
});
