import { BuildConfig } from '../platform/BuildConfig';
import { AuthApi } from './AuthApi';
import { ApiUrlConfig, serviceConfig } from './ServiceConfig';
import { ServiceHttpClient } from './ServiceHttpClient';

const NAMED = 'https://api.example.cn';
const OTHER = 'https://other.example.cn';

test('files and new clients use the address from the server, unless the user has set his own', async () => {
  const send = jest
    .spyOn(ServiceHttpClient, 'fetch')
    .mockResolvedValue({ status: 200, body: '{"success":true}' });
  const before = BuildConfig.appApi;
  await AuthApi.getAreaService().getTreeArea();
  ApiUrlConfig.setApiUrl(NAMED);
  ApiUrlConfig.setWebUrl(NAMED);
  await AuthApi.getAreaService().getTreeArea();
  await AuthApi.getRoleService().getCurrentRoleLimit();
  expect(send.mock.calls.map(([url]) => url.split('/api/')[0])).toEqual([before, before, NAMED]);
  expect(serviceConfig.fileUrlView).toMatch(`${NAMED}/`);

  Object.assign(BuildConfig, { is_custom: true });
  ApiUrlConfig.setApiUrl(OTHER);
  ApiUrlConfig.setWebUrl(OTHER);
  expect([ApiUrlConfig.APP_API, serviceConfig.serviceURL, ApiUrlConfig.WEB_API]).toEqual([
    NAMED,
    NAMED,
    NAMED,
  ]);
});
