/** The package ships no types that the compiler finds; this is what the app uses of it. */
declare module 'react-native-wechat-lib' {
  export function registerApp(appId: string, universalLink?: string): Promise<boolean>;
  export function isWXAppInstalled(): Promise<boolean>;
  export function sendAuthRequest(scope: string): Promise<{ code?: string }>;
}
