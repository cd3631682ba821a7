import type { ConfigContext, ExpoConfig } from 'expo/config';

/**
 * The settings of a build. Environment variables set them. The defaults are for the sandbox on this machine; an empty
 * server address also means the sandbox.
 */
const env = process.env;

export const build = {
  appApi: env.APP_API ?? '',
  webApi: env.WEB_API ?? '',
  auto_update_url: env.UPDATE_API ?? '',
  editable: env.SERVER_EDITABLE !== '0',
  clientKey: env.CLIENT_KEY ?? 'sandbox',
  currentVersion: env.APP_VERSION ?? '1.0.0',
  role: env.APP_ROLE ?? 'broker',
  product: env.PRODUCT ?? 'logistics',
  is_update: env.UPDATES !== '0',
  appleId: env.APPLE_ID ?? '',
  appName: env.APP_NAME ?? '青桐行·货主端',
  contactHelpTel: env.HELP_TEL ?? '400-000-0000',
  weChatPublicNo: env.WECHAT_PUBLIC_NO ?? '青桐行物流',
  companyEmail: env.COMPANY_EMAIL ?? 'service@example.com',
  /** Some banks require an e-mail address: the account's name at this domain. */
  mailDomain: env.MAIL_DOMAIN ?? 'example.com',
  companyAddress: env.COMPANY_ADDRESS ?? '示例市示例路 1 号',
  themeColor: env.THEME_COLOR ?? '',
  orgCode: env.PLATFORM_ORG_CODE ?? 'O1E000',
  /**
   * The server must have the same three values. Key and IV encrypt passwords; the phrase signs requests for SMS codes.
   */
  encryptKey: env.ENCRYPT_KEY ?? 'sandbox-only-key',
  encryptIv: env.ENCRYPT_IV ?? '0000000000000000',
  smsPhrase: env.SMS_PHRASE ?? '沙盒验证短语',
  /** Typed on the login screen, this phone number and password open the editor for server addresses. Empty: never. */
  editorPhone: env.EDITOR_PHONE ?? '',
  editorPassword: env.EDITOR_PASSWORD ?? '',
  /** Crash reports, push and WeChat start only if their key is set, and only after the user's consent. */
  bugsnagKey: env.BUGSNAG_KEY ?? '',
  jpushKey: env.JPUSH_KEY ?? '',
  wechatAppId: env.WECHAT_APP_ID ?? '',
  wechatUniversalLink: env.WECHAT_UNIVERSAL_LINK ?? '',
};

export type BuildSettings = typeof build;

/** The bundler writes the settings into the app's script. Not into Expo's manifest: that is published with updates. */
env.EXPO_PUBLIC_BUILD = JSON.stringify(build);

/** Whether the app may need http without TLS: for the sandbox, or for an address typed into the editor. */
const speaksHttp =
  !!build.editorPhone ||
  [build.appApi, build.webApi, build.auto_update_url].some(address => !address.startsWith('https:'));

/** "1.2.3" becomes 1002003, "1.2" becomes 1002000. */
function numberOf(version: string) {
  const places = /^(\d{1,3})(?:\.(\d{1,3}))?(?:\.(\d{1,3}))?$/.exec(version);
  if (!places) throw new Error(`APP_VERSION is "${version}": write it like 1.2.3, or set BUILD_NUMBER too.`);
  return places.slice(1).reduce((sum, place = '0') => sum * 1000 + Number(place), 0);
}

/** Stores and phones accept a new build only if its number is higher than the last one. */
const buildNumber = Number(env.BUILD_NUMBER || numberOf(build.currentVersion));
if (!Number.isInteger(buildNumber)) throw new Error(`BUILD_NUMBER is "${env.BUILD_NUMBER}", and no number.`);

if (env.SCRIPT_UPDATE_URL && !(env.SCRIPT_UPDATE_URL.startsWith('https:') && env.SCRIPT_UPDATE_CERTIFICATE)) {
  throw new Error('SCRIPT_UPDATE_URL needs an https address and SCRIPT_UPDATE_CERTIFICATE.');
}

/** Updates of the app's script without the store: the server, and the certificate that checks its signature. */
const scriptUpdates: ExpoConfig['updates'] = {
  enabled: !!env.SCRIPT_UPDATE_URL,
  url: env.SCRIPT_UPDATE_URL,
  checkAutomatically: 'NEVER',
  ...(env.SCRIPT_UPDATE_CERTIFICATE && {
    codeSigningCertificate: env.SCRIPT_UPDATE_CERTIFICATE,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  }),
};

export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: build.appName,
  slug: 'freight-app',
  version: build.currentVersion,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/app/icon.png',
  primaryColor: build.themeColor || '#FFA632',
  android: {
    package: env.ANDROID_PACKAGE ?? 'com.example.freight',
    versionCode: buildNumber,
    adaptiveIcon: { foregroundImage: './src/assets/app/adaptive-icon.png', backgroundColor: '#FFA632' },
    permissions: ['REQUEST_INSTALL_PACKAGES'],
    // Packages request these permissions, but the app does not need them.
    blockedPermissions: [
      'WRITE_CONTACTS',
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'ACCESS_BACKGROUND_LOCATION',
      'READ_PHONE_STATE',
      'RECORD_AUDIO',
      'GET_TASKS',
      'SYSTEM_ALERT_WINDOW',
      'READ_MEDIA_VISUAL_USER_SELECTED',
    ].map(name => `android.permission.${name}`),
  },
  ios: {
    bundleIdentifier: env.IOS_BUNDLE ?? 'com.example.freight',
    buildNumber: String(buildNumber),
    infoPlist: {
      // Makes the system's own texts inside the app Chinese, such as those of the camera.
      CFBundleDevelopmentRegion: 'zh-Hans',
      // The App Store demands this text because the push client could read the location. The app never asks for it.
      NSLocationWhenInUseUsageDescription: '推送服务含有定位功能，本应用不使用您的位置，您可以拒绝',
      // The editor takes any server address, also one without TLS.
      ...(build.editorPhone && { NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } }),
    },
    // WeChat returns to the app through this link.
    associatedDomains: build.wechatUniversalLink
      ? [`applinks:${new URL(build.wechatUniversalLink).host}`]
      : undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  runtimeVersion: build.currentVersion,
  updates: scriptUpdates,
  plugins: [
    // iOS 27 ends apps without scene support at their start.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    './plugins/withReleaseKey',
    './plugins/withHttpClient',
    './plugins/withFilePaths',
    './plugins/withSteadyActivity',
    './plugins/withPhotoPicker',
    ['./plugins/withPush', { appKey: build.jpushKey }],
    ['./plugins/withWeChat', { appId: build.wechatAppId }],
    [
      'expo-splash-screen',
      { image: './src/assets/app/splash.png', imageWidth: 200, backgroundColor: '#FFFFFF' },
    ],
    ['expo-media-library', { savePhotosPermission: '保存订单二维码时需要写入相册', granularPermissions: [] }],
    [
      'expo-image-picker',
      {
        cameraPermission: '拍摄证件、磅单和头像时需要使用相机',
        photosPermission: '选择证件、磅单和头像时需要读取相册',
        // For iPhones: without this text, a web page that records a video ends the app.
        microphonePermission: '在银行的网页中录制视频时需要使用麦克风',
      },
    ],
    ['expo-camera', { barcodeScannerEnabled: false, recordAudioAndroid: false }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-contacts', { contactsPermission: '选择联系人时需要读取通讯录' }],
    ...(speaksHttp ? ['./plugins/withCleartext'] : []),
  ],
});
