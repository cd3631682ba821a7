import { Linking } from 'react-native';
import { openNewerStoreVersion } from './AppStore';
import { BuildConfig } from './BuildConfig';

const page = 'https://apps.apple.com/cn/app/id1';
const trackName = `${BuildConfig.appName} - 物流`;

test.each`
  installed  | version     | name            | opens
  ${'2.9.5'} | ${'2.10.0'} | ${trackName}    | ${true}
  ${'2.9.5'} | ${'2.9.4'}  | ${trackName}    | ${false}
  ${'3.0'}   | ${'2.9'}    | ${trackName}    | ${false}
  ${'2.1.0'} | ${'2.1'}    | ${trackName}    | ${false}
  ${'2.9.5'} | ${'2.10.0'} | ${'另一个应用'} | ${undefined}
`(
  '$installed installed, "$name" $version in the store: opens $opens',
  async ({ installed, version, name, opens }) => {
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    open.mockClear();
    const record = { trackName: name, trackViewUrl: page, version };
    jest.spyOn(global, 'fetch').mockImplementation(async url =>
      // The store finds the app by its `appleId`, but not by its bundle id.
      Response.json({ results: String(url).includes('bundleId') ? [] : [record] }),
    );
    Object.assign(BuildConfig, { currentVersion: installed, appleId: '1' });
    expect(await openNewerStoreVersion().catch(() => undefined)).toBe(opens);
    expect(open.mock.calls).toEqual(opens ? [[page]] : []);
  },
);
