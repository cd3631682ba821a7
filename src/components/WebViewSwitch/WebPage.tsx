import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Drawing } from '../../platform/Drawing';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { WebView, type WebViewHandle } from '../../platform/WebView';
import { NavigationBar } from '../frame/NavigationBar';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ProgressBar } from './ProgressBar';

export interface WebPageProps {
  url?: string;
  /** The HTML of the page. If set, `url` is ignored. */
  html?: string;
  /** Set if the request for the page's address has failed. `findAgain` repeats it. */
  failure?: { reason: unknown; findAgain: () => void };
  showTitleBar?: boolean;
  title?: string;
  onTitleBack?: () => void;
  webStyle?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  /** Called after a success and after a failure. */
  onLoadEnd?: () => void;
  onMessage?: (event: { data: string }) => void;
  ref?: Ref<Pick<WebViewHandle, 'postMessage'>>;
}

/** A page of the platform's website. To close its scene, the page posts the message "closeH5". */
export function WebPage(props: WebPageProps) {
  const { url = '', html, failure, showTitleBar = true, title, onTitleBack, webStyle, ref } = props;
  const source = html || url;
  const view = useRef<WebViewHandle>(null);
  const [here] = useState(Router.here);
  const [isDrawn, setDrawn] = useState(!Drawing.end);
  const [progress, setProgress] = useState(0);
  const [attempt, setAttempt] = useState(0);
  const [ended, setEnded] = useState<{ source: string; isFailed: boolean }>();
  useImperativeHandle(ref, () => ({ postMessage: text => view.current?.postMessage(text) }));
  useEffect(() => Toast.hideLoading, []);
  // Creating a web view is slow, so the scene is drawn first.
  useEffect(() => {
    Promise.resolve(Drawing.end).then(() => setDrawn(true));
  }, []);

  const end = (isFailed: boolean) => {
    setEnded({ source, isFailed });
    Toast.hideLoading();
    if (!isFailed) props.onLoad?.();
    props.onLoadEnd?.();
  };

  const loadAgain = () => {
    setEnded(undefined);
    setAttempt(attempt + 1);
  };
  const tryAgain = failure?.findAgain ?? (ended?.source === source && ended.isFailed ? loadAgain : undefined);

  const receive = (data: string) => {
    // The user may have opened another scene: that one must not be closed.
    if (data === 'closeH5' && here.isOnTop()) Router.pop();
    props.onMessage?.({ data });
  };

  return (
    <View style={[styles.page, webStyle]}>
      {showTitleBar && <NavigationBar title={title} onBack={onTitleBack} />}
      {progress !== 1 && <ProgressBar progress={progress} />}
      <View style={styles.content}>
        {!!source && isDrawn && (
          <WebView
            key={`${attempt} ${source}`}
            ref={view}
            html={html}
            url={url.includes('http') ? url : `http://${url}`}
            style={styles.content}
            onProgress={setProgress}
            onLoad={() => end(false)}
            onError={() => end(true)}
            onMessage={receive}
          />
        )}
        {!!source && ended?.source !== source && (
          <View style={styles.cover}>
            <ActivityIndicator size="large" color={styles.theme.color} />
          </View>
        )}
        {tryAgain && (
          <View style={styles.cover}>
            <FailedPage onRefresh={tryAgain} reason={failure?.reason} />
          </View>
        )}
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  page: { flex: 1, backgroundColor: color.white_color },
  content: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white_color,
  },
  theme: { color: color.main_color },
});
