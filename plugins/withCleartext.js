const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Allows http without TLS on Android. Development builds always allow it. */
module.exports = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$['android:usesCleartextTraffic'] =
      'true';
    return mod;
  });
