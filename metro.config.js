const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's code contains the build settings, so new settings need a new cache.
getConfig(__dirname);
config.cacheVersion = process.env.EXPO_PUBLIC_BUILD;

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/asyncRequire.js');

const addresses = ['APP_API', 'WEB_API', 'UPDATE_API'];

/** A release must set these variables: their defaults are the addresses and keys of the sandbox. */
const shared = [...addresses, 'CLIENT_KEY', 'APP_VERSION', 'ENCRYPT_KEY', 'ENCRYPT_IV', 'SMS_PHRASE'];

/** Throws if a release with these settings would not work on phones. */
function checkRelease(env, platform) {
  const missing = shared.filter(name => !env[name]);
  if (!env.FOR_SANDBOX && missing.length)
    throw new Error(
      `Set ${missing.join(', ')} for a release, or FOR_SANDBOX=1 for a trial with the sandbox.`,
    );
  const unsafe = addresses.filter(name => env[name] && !/^(https:|http:\/\/localhost\b)/.test(env[name]));
  if (unsafe.length) throw new Error(`Set ${unsafe.join(', ')} to https addresses: iPhones open no others.`);
  if (platform === 'ios' && env.WECHAT_APP_ID && !env.WECHAT_UNIVERSAL_LINK)
    throw new Error('Set WECHAT_UNIVERSAL_LINK too: with WECHAT_APP_ID alone, an iPhone cannot open WeChat.');
}

const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = (entries, options, ...rest) => {
  if (!options.dev && options.platform !== 'web') checkRelease(process.env, options.platform);
  return getTransformOptions(entries, options, ...rest);
};

// Prefer double quotes everywhere: one kind of quotes compresses better.
config.transformer.minifierConfig.output.quote_style = 0;

module.exports = config;
