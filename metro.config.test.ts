/**
 * @jest-environment node
 */
const { transformer } = require('./metro.config');

const server = 'https://freight.example.com';
const settings = {
  APP_API: server,
  WEB_API: server,
  UPDATE_API: server,
  CLIENT_KEY: 'key',
  APP_VERSION: '1.0.0',
  ENCRYPT_KEY: 'key',
  ENCRYPT_IV: 'iv',
  SMS_PHRASE: 'phrase',
};

test.each([
  ['ios', {}, 'builds'],
  ['ios', { CLIENT_KEY: '' }, 'Set CLIENT_KEY for a release'],
  ['ios', { CLIENT_KEY: '', APP_API: 'http://localhost:4000', FOR_SANDBOX: '1' }, 'builds'],
  ['ios', { WEB_API: 'http://freight.example.com' }, 'Set WEB_API to https'],
  ['android', { WEB_API: 'http://freight.example.com' }, 'Set WEB_API to https'],
  ['web', { WEB_API: 'http://freight.example.com' }, 'builds'],
  ['ios', { WECHAT_APP_ID: 'id' }, 'Set WECHAT_UNIVERSAL_LINK'],
  ['ios', { WECHAT_APP_ID: 'id', WECHAT_UNIVERSAL_LINK: server }, 'builds'],
  ['android', { WECHAT_APP_ID: 'id' }, 'builds'],
])('a release for %s with the settings %j: %s', async (platform, changes, outcome) => {
  jest.replaceProperty(process, 'env', { ...settings, ...changes } as never);
  const build = async () => transformer.getTransformOptions([], { dev: false, platform }, async () => []);
  const said = await build().then(
    () => 'builds',
    ({ message }) => message,
  );
  expect(said).toContain(outcome);
});
