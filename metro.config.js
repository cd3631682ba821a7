const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings are written into the app's code: what was compiled for others does not count.
getConfig(__dirname);
config.cacheVersion = process.env.EXPO_PUBLIC_BUILD;

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/asyncRequire.js');

// One kind of quotes compresses better than two.
config.transformer.minifierConfig.output.quote_style = 0;

module.exports = config;
