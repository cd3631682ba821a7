const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's code contains the build settings, so new settings need a new cache.
getConfig(__dirname);
config.cacheVersion = process.env.EXPO_PUBLIC_BUILD;

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/asyncRequire.js');

/** A release must set these variables: their defaults are the addresses and keys of the sandbox. */
const shared = [
  'APP_API',
  'WEB_API',
  'UPDATE_API',
  'CLIENT_KEY',
  'APP_VERSION',
  'ENCRYPT_KEY',
  'ENCRYPT_IV',
  'SMS_PHRASE',
];

const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = (entries, options, ...rest) => {
  const missing = shared.filter(name => !process.env[name]);
  if (!options.dev && options.platform !== 'web' && !process.env.FOR_SANDBOX && missing.length)
    throw new Error(
      `Set ${missing.join(', ')} for a release, or FOR_SANDBOX=1 for a trial with the sandbox.`,
    );
  return getTransformOptions(entries, options, ...rest);
};

// Prefer double quotes everywhere: one kind of quotes compresses better.
config.transformer.minifierConfig.output.quote_style = 0;

module.exports = config;
