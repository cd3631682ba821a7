const fs = require('node:fs');
const path = require('node:path');
const {
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withEntitlementsPlist,
} = require('expo/config-plugins');
const putBefore = require('./putBefore');

/** The client's Android manifest has gaps for these; without them the app does not build. */
const withPlaceholders = (config, appKey) =>
  withAppBuildGradle(config, mod => {
    const values = `JPUSH_PKGNAME: "${mod.android.package}", JPUSH_APPKEY: "${appKey}", JPUSH_CHANNEL: "app"`;
    return putBefore('        applicationId ', `        manifestPlaceholders += [${values}]\n`, mod);
  });

/** On iOS the client hears of its token, and of what arrives, through the app's delegate alone. */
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
      // Not made where it is missing: nothing would read it.
      const imports = '#import <UserNotifications/UserNotifications.h>\n#import "JPUSHService.h"\n';
      fs.writeFileSync(header, fs.readFileSync(header, 'utf8') + imports);
      return mod;
    },
  ]);

const withEntitlement = config =>
  withEntitlementsPlist(config, mod => {
    // Xcode itself turns this into "production" when it signs for the stores.
    mod.modResults['aps-environment'] = 'development';
    return mod;
  });

/** Prepares the native projects for the push client. Without a key only what Android needs to build. */
module.exports = (config, { appKey }) => {
  const android = withPlaceholders(config, appKey);
  return appKey ? withEntitlement(withHeader(withDelegate(android))) : android;
};
