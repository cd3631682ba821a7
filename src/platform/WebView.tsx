import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Linking, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { pageOrigins } from './pageOrigins';

export interface WebViewHandle {
  /** Hands a text to the page, which receives it as a "message" event. */
  postMessage(text: string): void;
  /** Answers whether there was a page to go back to. */
  goBack(): boolean;
}

export interface WebViewProps {
  /** The address of the page, or its text. */
  url?: string;
  html?: string;
  /** Addresses that the opened page may lead to and whose pages are heard too. */
  partners?: string[];
  /** 0 to 1. */
  onProgress?: (progress: number) => void;
  /** Browsers do not tell it. */
  onLoadStart?: () => void;
  onLoad?: () => void;
  onError?: () => void;
  /** A text posted by the page that was opened; of others that it leads to only the partners are heard. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;
}

const isPage = /^(https?|about|data|blob):/i;

/** What else a page may open: the dialler, a letter, and the apps that pay. */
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
  /** Each touch lets the page open one other app. */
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
      // Phones that are short of memory end a page while the user is in another app.
      onContentProcessDidTerminate={startAnew}
      onRenderProcessGone={startAnew}
      downloadingMessage="正在下载..."
      lackPermissionToDownloadMessage="请在手机的设置中允许使用存储"
      // What a page opens in a new window takes its place, as on iOS.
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
