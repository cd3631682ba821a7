const fs = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withEntitlementsPlist,
} = require('expo/config-plugins');
const putBefore = require('./putBefore');

/** The push client's Android manifest contains these placeholders. Without values, the build fails. */
const withPlaceholders = (config, appKey) =>
  withAppBuildGradle(config, mod => {
    const values = `JPUSH_PKGNAME: "${mod.android.package}", JPUSH_APPKEY: "${appKey}", JPUSH_CHANNEL: "app"`;
    return putBefore('        applicationId ', `        manifestPlaceholders += [${values}]\n`, mod);
  });

/** On iOS, the app's delegate must pass the device token and each notification on to the push client. */
const delegateMethods = `  public override func application(
    _ application: UIApplication,
    didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
  ) {
    JPUSHService.registerDeviceToken(deviceToken)
    super.application(application, didRegisterForRemoteNotificationsWithDeviceToken: deviceToken)
  }

  @objc(jpushNotificationCenter:willPresentNotification:withCompletionHandler:)
  func showPush(_ center: UNUserNotificationCenter, notification: UNNotification, completion: (Int) -> Void) {
    completion(Int(UNNotificationPresentationOptions([.banner, .list, .sound]).rawValue))
  }

  @objc(jpushNotificationCenter:didReceiveNotificationResponse:withCompletionHandler:)
  func openPush(_ center: UNUserNotificationCenter, response: UNNotificationResponse, completion: () -> Void) {
    completion()
  }

  @objc(networkDidReceiveMessage:)
  func ignoreMessage(_ notification: Notification) {}

`;

const withDelegate = config =>
  withAppDelegate(config, mod => putBefore('  // Linking API\n', delegateMethods, mod));

const withHeader = config =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const header = path.join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      // Throws if the file is missing: a new one would not be part of the project.
      const imports = '#import <UserNotifications/UserNotifications.h>\n#import "JPUSHService.h"\n';
      fs.writeFileSync(header, fs.readFileSync(header, 'utf8') + imports);
      return mod;
    },
  ]);

/** The client exports this service, so that other apps can start this one. The app does not need that. */
const withClosedService = config =>
  withAndroidManifest(config, mod => {
    const { manifest } = AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const service = {
      'android:name': 'cn.jiguang.plugins.service.JCoreModuleService',
      'android:exported': 'false',
      'tools:replace': 'android:exported',
    };
    manifest.application[0].service = [...(manifest.application[0].service ?? []), { $: service }];
    return mod;
  });

const withEntitlement = config =>
  withEntitlementsPlist(config, mod => {
    // Xcode changes this to "production" when it signs for the App Store.
    mod.modResults['aps-environment'] = 'development';
    return mod;
  });

/** Prepares the native projects for the push client. Without a key, only as much as Android needs to build. */
module.exports = (config, { appKey }) => {
  const android = withClosedService(withPlaceholders(config, appKey));
  return appKey ? withEntitlement(withHeader(withDelegate(android))) : android;
};
