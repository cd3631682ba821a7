const fs = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
  withMainApplication,
} = require('expo/config-plugins');
const putBefore = require('./putBefore');

/** WeChat returns only to an activity with this name in the app's package. */
const ACTIVITY = '.wxapi.WXEntryActivity';

const activityOf = packageName => `package ${packageName}.wxapi;

import android.app.Activity;
import android.os.Bundle;
import com.hector.nativewechat.NativeWechatModuleImpl;

public class WXEntryActivity extends Activity {
  @Override
  protected void onCreate(Bundle savedInstanceState) {
    super.onCreate(savedInstanceState);
    try {
      NativeWechatModuleImpl.handleIntent(getIntent());
    } catch (RuntimeException notRegistered) {
      // Android has ended the app and started it again, so no login waits for this answer.
    }
    finish();
  }
}
`;

const withEntryActivity = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      const { package: packageName } = mod.android;
      const folder = path.join(
        mod.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...packageName.split('.'),
        'wxapi',
      );
      fs.mkdirSync(folder, { recursive: true });
      fs.writeFileSync(path.join(folder, 'WXEntryActivity.java'), activityOf(packageName));
      return mod;
    },
  ]);

const withActivityDeclared = config =>
  withAndroidManifest(config, mod => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const others = (application.activity ?? []).filter(({ $ }) => $['android:name'] !== ACTIVITY);
    const entry = {
      'android:name': ACTIVITY,
      'android:exported': 'true',
      'android:launchMode': 'singleTask',
      'android:taskAffinity': mod.android.package,
      'android:theme': '@android:style/Theme.Translucent.NoTitleBar',
    };
    application.activity = [...others, { $: entry }];
    // Without this, the app cannot find out whether WeChat is installed.
    mod.modResults.manifest.queries.push({ package: [{ $: { 'android:name': 'com.tencent.mm' } }] });
    return mod;
  });

const withUrlScheme = (config, appId) =>
  withInfoPlist(config, mod => {
    const { CFBundleURLTypes = [], LSApplicationQueriesSchemes = [] } = mod.modResults;
    mod.modResults.CFBundleURLTypes = [
      ...CFBundleURLTypes,
      { CFBundleURLName: 'weixin', CFBundleURLSchemes: [appId] },
    ];
    mod.modResults.LSApplicationQueriesSchemes = [
      ...LSApplicationQueriesSchemes,
      'weixin',
      'weixinULAPI',
      'weixinURLParamsAPI',
    ];
    return mod;
  });

const registerReceiver = (parameter, argument) => `
  override fun registerReceiver(
    receiver: android.content.BroadcastReceiver?,
    filter: android.content.IntentFilter${parameter}
  ): android.content.Intent? =
    if (filter.hasAction("com.hector.nativewechat.ACTION_REDIRECT_INTENT")) null
    else super.registerReceiver(receiver, filter${argument})
`;

/**
 * Keeps the WeChat client from receiving broadcasts. Any app could send it one, and an unexpected one ends the process.
 * The client needs none, as it gets WeChat's answers from `WXEntryActivity`.
 */
const withoutBroadcasts = config =>
  withMainApplication(config, mod =>
    putBefore(
      '\n  override fun onConfigurationChanged(',
      registerReceiver('', '') + registerReceiver(',\n    flags: Int', ', flags'),
      mod,
    ),
  );

/** Prepares the native projects for the return from WeChat. Without an id, the client is installed, but never used. */
module.exports = (config, { appId }) => {
  const guarded = withoutBroadcasts(config);
  return appId ? withUrlScheme(withActivityDeclared(withEntryActivity(guarded)), appId) : guarded;
};
