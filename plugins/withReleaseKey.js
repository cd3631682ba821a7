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
 * Signs Android releases with the key from the environment. Expo's template signs them with the public debug key, and an
 * app can never change its key later: so only a trial with the sandbox may use that key, and any other release without
 * a key stays unsigned. No secret is written into the project.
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
      "signingConfig System.getenv('ANDROID_KEYSTORE') ? signingConfigs.release" +
      " : System.getenv('FOR_SANDBOX') ? signingConfigs.debug : null" +
      contents.slice(release + DEBUG_KEY.length)
    ).replace('signingConfigs {', `signingConfigs {${ownKey}`);
    return mod;
  });
