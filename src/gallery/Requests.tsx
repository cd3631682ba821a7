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

/** For the benchmark: the time that the request core adds to a plain `fetch`. */
async function measure() {
  const core = () => timed(() => AuthApi.getLoginService().getCodeTypeKey('wechatSet'));
  const plain = () => timed(() => fetch(plainUrl(), { headers }).then(answer => answer.json()));
  const added: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    // They take turns to be first, so that both have the same conditions.
    if (round % 2) added.push((await core()) - (await plain()));
    else added.push(-(await plain()) + (await core()));
  }
  return median(added);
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
