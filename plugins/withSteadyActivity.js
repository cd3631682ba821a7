const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * When the user changes the size of letters or of the display, Android would start the app's screen anew. The form on
 * it would be lost, and Expo's album and camera would stay closed until the app is ended (expo/expo#50386).
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    $['android:configChanges'] += '|density|fontScale|fontWeightAdjustment|locale|layoutDirection';
    return mod;
  });
