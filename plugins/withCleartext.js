const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Android speaks plain http only where the manifest allows it; development builds do so anyway. */
module.exports = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$['android:usesCleartextTraffic'] =
      'true';
    return mod;
  });
