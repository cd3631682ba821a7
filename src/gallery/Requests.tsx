import { useEffect, useState } from 'react';
import { AuthApi } from '../api/AuthApi';
import { serviceConfig } from '../api/ServiceConfig';
import { Text } from '../components/Text';
import { Page } from './Page';

const ROUNDS = 120;
/** The browser's clock is not precise enough for a single request. */
const AT_ONCE = 10;

const headers = { Accept: 'text/plain', Authorization: 'Bearer ', isapp: 'true' };
const plainUrl = () =>
  `${serviceConfig.serviceURL}/api/services/Auth/Login/GetCodeTypeKey?codeType=wechatSet`;

/** The average time of one request, in milliseconds. */
async function timed(request: () => Promise<unknown>) {
  const start = performance.now();
  for (let sent = 0; sent < AT_ONCE; sent++) await request();
  return (performance.now() - start) / AT_ONCE;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];

/** For the benchmark: how long a call through the request core takes, compared with a plain `fetch`. */
async function measure() {
  const core = () => timed(() => AuthApi.getLoginService().getCodeTypeKey('wechatSet'));
  const plain = () => timed(() => fetch(plainUrl(), { headers }).then(answer => answer.json()));
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    // They take turns to be first, so that both have the same conditions.
    const early = round % 2 && (await core());
    const fetched = await plain();
    ratios.push((early || (await core())) / fetched);
  }
  return median(ratios);
}

export function Requests() {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    measure().then(setRatio);
  }, []);
  return (
    <Page title="请求核心">
      <Text>{ratio === undefined ? '测量中…' : `${ratio.toFixed(3)} ×`}</Text>
    </Page>
  );
}
