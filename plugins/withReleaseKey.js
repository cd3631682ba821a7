const { withAppBuildGradle } = require('expo/config-plugins');

const DEBUG_KEY = 'signingConfig signingConfigs.debug';

const ownKey = `
        release {
            if (System.getenv('ANDROID_KEYSTORE')) {
                storeFile file(System.getenv('ANDROID_KEYSTORE'))
                storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
                keyAlias System.getenv('ANDROID_KEY_ALIAS')
                keyPassword System.getenv('ANDROID_KEY_PASSWORD')
            }
        }`;

/**
 * The template signs releases with the public debug key, which would be the app's key for ever. They take the key that
 * the environment of the build names instead, and no secret is written into the project; without one they stay unsigned.
 */
module.exports = config =>
  withAppBuildGradle(config, mod => {
    const { contents } = mod.modResults;
    const release = contents.lastIndexOf(DEBUG_KEY);
    if (!contents.includes('signingConfigs {') || release === contents.indexOf(DEBUG_KEY)) {
      throw new Error('The Android template has changed: its release key is not where it was.');
    }
    mod.modResults.contents = (
      contents.slice(0, release) +
      "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release : null" +
      contents.slice(release + DEBUG_KEY.length)
    ).replace('signingConfigs {', `signingConfigs {${ownKey}`);
    return mod;
  });
