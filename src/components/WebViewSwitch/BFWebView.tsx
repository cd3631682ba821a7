import { useEffect, useRef } from 'react';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { WebView, type WebViewHandle } from '../../platform/WebView';

interface Props {
  loadUrl?: string;
  loadHtml?: string;
  /** Each new number asks for one page back. */
  canGoBack?: number;
  /** A page begins to load: the first one, or one that it leads to. */
  onStart?: () => void;
  onFinish?: () => void;
  onError?: () => void;
  /** Answers a way back that was asked for: false when there was no page to go back to. */
  onCanGoBack?: (event: { canGoBack: boolean }) => void;
  /** An event of the page, as the JSON text of {`eventName`, `data`}. */
  onRecvBF?: (event: { jsonResult: string }) => void;
}

/** Shows the pages of the pay channels, which lead back to the platform's, at either of its addresses. */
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
