import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Linking, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { pageOrigins } from './pageOrigins';

export interface WebViewHandle {
  /** Sends a text to the page as a "message" event. */
  postMessage(text: string): void;
  /** Answers false if there is no earlier page. */
  goBack(): boolean;
}

export interface WebViewProps {
  /** The page is given by its address or as HTML. */
  url?: string;
  html?: string;
  /** Other addresses whose pages may send messages to the app. */
  partners?: string[];
  /** 0 to 1. */
  onProgress?: (progress: number) => void;
  /** Never called in browsers. */
  onLoadStart?: () => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Gets the texts that the page at `url` and the `partners` post. Messages from other pages are ignored. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;
}

const isPage = /^(https?|about|data|blob):/i;

/** Addresses that open another app: phone, mail and payment apps. */
const isForPhone = /^(tel|mailto|weixin|alipays?|upwallet):/i;

export function WebView({
  url = '',
  html,
  partners = [],
  onProgress,
  onLoadStart,
  onLoad,
  onError,
  onMessage,
  style,
  ref,
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  const canGoBack = useRef(false);
  /** A page may open another app only once after each touch. */
  const isTouched = useRef(false);
  const [run, setRun] = useState(0);
  const startAnew = () => setRun(run + 1);
  useImperativeHandle(ref, () => ({
    postMessage: text => view.current?.postMessage(text),
    goBack() {
      if (canGoBack.current) view.current?.goBack();
      return canGoBack.current;
    },
  }));

  const origins = [html ? '' : url, ...partners].flatMap(pageOrigins);
  return (
    <NativeWebView
      key={run}
      ref={view}
      source={html ? { html, baseUrl: '' } : { uri: url }}
      style={style}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url: next }) => {
        if (isPage.test(next)) return true;
        if (isTouched.current && isForPhone.test(next)) Linking.openURL(next).catch(() => {});
        isTouched.current = false;
        return false;
      }}
      onTouchStart={() => {
        isTouched.current = true;
      }}
      // With little memory, the phone may end the page while the user is in another app.
      onContentProcessDidTerminate={startAnew}
      onRenderProcessGone={startAnew}
      downloadingMessage="正在下载..."
      lackPermissionToDownloadMessage="请在手机的设置中允许使用存储"
      // Links to a new window open in the same view, as on iOS.
      setSupportMultipleWindows={false}
      renderError={() => (
        <View style={StyleSheet.absoluteFill}>
          <FailedPage onRefresh={() => view.current?.reload()} />
        </View>
      )}
      automaticallyAdjustContentInsets={false}
      contentInset={{ top: 0, left: 0, bottom: 0, right: 0 }}
      decelerationRate="normal"
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
      onNavigationStateChange={state => {
        canGoBack.current = state.canGoBack;
      }}
      onLoadStart={onLoadStart}
      onLoad={onLoad}
      onError={onError}
      onMessage={({ nativeEvent }) => {
        if (origins.includes(pageOrigins(nativeEvent.url)[0])) onMessage?.(nativeEvent.data);
      }}
    />
  );
}
