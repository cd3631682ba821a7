import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { pageOrigins } from './pageOrigins';
import type { WebViewProps } from './WebView';

const RIGHTS = 'allow-scripts allow-forms allow-popups allow-modals allow-downloads';

/**
 * An iframe. HTML texts, and pages from the app's own address, run without an origin: otherwise their scripts could
 * read the app's storage. An HTML text is opened as a data address, which has no origin. Pages that it links to keep
 * their own, so that their messages can be told apart.
 */
export function WebView({
  url = '',
  html,
  partners = [],
  onProgress,
  onLoad,
  onError,
  onMessage,
  style,
  ref,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const pagesBack = useRef(-1);
  const origins = pageOrigins(html ? '' : url);
  const isForeign = !origins.includes('null') && !origins.includes(location.origin);
  const speakers = [...(isForeign ? origins : ['null']), ...partners.flatMap(pageOrigins)];
  const heard = useRef(onMessage);
  heard.current = onMessage;

  useEffect(() => {
    const listen = ({ source, origin, data }: MessageEvent) => {
      const isOurs = source === frame.current?.contentWindow && speakers.includes(origin);
      if (isOurs && typeof data === 'string') heard.current?.(data);
    };
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  });

  useImperativeHandle(ref, () => ({
    postMessage(text) {
      for (const origin of isForeign ? origins : ['*'])
        frame.current?.contentWindow?.postMessage(text, origin);
    },
    goBack() {
      if (pagesBack.current < 1) return false;
      pagesBack.current -= 2;
      history.back();
      return true;
    },
  }));

  return (
    <iframe
      ref={frame}
      title="网页"
      sandbox={html || isForeign ? `${RIGHTS} allow-same-origin` : RIGHTS}
      src={html ? `data:text/html;charset=utf-8,${encodeURIComponent(html)}` : url || 'about:blank'}
      onLoad={() => {
        pagesBack.current += 1;
        onProgress?.(1);
        // An iframe fires "load" even if the page could not be loaded.
        if (navigator.onLine) onLoad?.();
        else onError?.();
      }}
      style={{ border: 0, width: '100%', flex: 1, ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
