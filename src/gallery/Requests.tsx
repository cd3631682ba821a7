import { useEffect, useState } from 'react';
import { AuthApi } from '../api/AuthApi';
import { serviceConfig } from '../api/ServiceConfig';
import { Text } from '../components/Text';
import { Page } from './Page';

const ROUNDS = 40;
/** The browser's clock is too coarse for one request. */
const AT_ONCE = 20;

const headers = { Accept: 'text/plain', Authorization: 'Bearer ', isapp: 'true' };
const plainUrl = () =>
  `${serviceConfig.serviceURL}/api/services/Auth/Login/GetCodeTypeKey?codeType=wechatSet`;

/** Milliseconds of one request. */
async function timed(request: () => Promise<unknown>) {
  const start = performance.now();
  for (let sent = 0; sent < AT_ONCE; sent++) await request();
  return (performance.now() - start) / AT_ONCE;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

/** For measuring: what the request core adds to the platform's own client, in turns against the same endpoint. */
async function measure() {
  const core: number[] = [];
  const plain: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    core.push(await timed(() => AuthApi.getLoginService().getCodeTypeKey('wechatSet')));
    plain.push(await timed(() => fetch(plainUrl(), { headers }).then(answer => answer.json())));
  }
  return median(core) - median(plain);
}

export function Requests() {
  const [added, setAdded] = useState<number>();
  useEffect(() => {
    measure().then(setAdded);
  }, []);
  return (
    <Page title="请求核心">
      <Text testID="added">{added === undefined ? '测量中…' : `${added.toFixed(3)} ms`}</Text>
    </Page>
  );
}
