import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { decodeHtml } from '../../../model/format/HtmlText';
import { useBackCallback } from './useBackCallback';

interface Props {
  /** The text of the page, escaped. */
  html?: string;
  title?: string;
  callBack?: () => void;
}

export function AgreementWebview({ html = '', title, callBack }: Props) {
  const clickBack = useBackCallback(callBack);
  return <WebViewSwitch html={decodeHtml(html)} title={title} onTitleBack={clickBack} />;
}
