import { useEffect, useRef } from 'react';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { WebView, type WebViewHandle } from '../../platform/WebView';

interface Props {
  loadUrl?: string;
  loadHtml?: string;
  /** Each new number goes back one page. `onCanGoBack` then tells whether there was one. */
  canGoBack?: number;
  /** A page begins to load: the first one, or a later one. */
  onStart?: () => void;
  onFinish?: () => void;
  onError?: () => void;
  /** False if there was no earlier page. */
  onCanGoBack?: (event: { canGoBack: boolean }) => void;
  /** An event from the page, as JSON with `eventName` and `data`. */
  onRecvBF?: (event: { jsonResult: string }) => void;
}

/**
 * Shows the payment pages of banks. At the end, a bank may return to a page of the platform, which can also send
 * events.
 */
export function BFWebView({
  loadUrl,
  loadHtml,
  canGoBack = 0,
  onStart,
  onFinish,
  onError,
  onCanGoBack,
  onRecvBF,
}: Props) {
  const view = useRef<WebViewHandle>(null);
  const answer = useRef(onCanGoBack);
  answer.current = onCanGoBack;

  useEffect(() => {
    if (canGoBack) answer.current?.({ canGoBack: view.current?.goBack() ?? false });
  }, [canGoBack]);

  return (
    <WebView
      ref={view}
      url={loadUrl}
      html={loadHtml}
      partners={[ApiUrlConfig.APP_API, ApiUrlConfig.WEB_API].filter(Boolean)}
      style={{ flex: 1 }}
      onLoadStart={onStart}
      onLoad={onFinish}
      onError={onError}
      onMessage={jsonResult => onRecvBF?.({ jsonResult })}
    />
  );
}
