import { useEffect } from 'react';
import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { decodeHtml } from '../../../model/format/HtmlText';

interface Props {
  /** The escaped HTML of the page. */
  html?: string;
  title?: string;
  /** Called when the page closes. */
  callBack?: () => void;
}

export function AgreementWebview({ html = '', title, callBack }: Props) {
  useEffect(() => callBack, [callBack]);
  return <WebViewSwitch html={decodeHtml(html)} title={title} />;
}
