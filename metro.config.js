const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser build has the settings written into its code: what was compiled for others does not count.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra.build);

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/asyncRequire.js');

module.exports = config;
