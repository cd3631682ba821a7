const fs = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} = require('expo/config-plugins');

/** WeChat returns to an activity of this name in the app's own package, and to no other. */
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
      // The app was ended meanwhile and started anew: nobody waits for the answer.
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
    // Without this the app does not see whether WeChat is there.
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

/** Prepares the native projects for the way back from WeChat. */
module.exports = (config, { appId }) => withUrlScheme(withActivityDeclared(withEntryActivity(config)), appId);
