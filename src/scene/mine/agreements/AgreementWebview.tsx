import { useEffect } from 'react';
import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { decodeHtml } from '../../../model/format/HtmlText';

interface Props {
  /** The text of the page, escaped. */
  html?: string;
  title?: string;
  /** Called when the page has been closed. */
  callBack?: () => void;
}

export function AgreementWebview({ html = '', title, callBack }: Props) {
  useEffect(() => callBack, [callBack]);
  return <WebViewSwitch html={decodeHtml(html)} title={title} />;
}
