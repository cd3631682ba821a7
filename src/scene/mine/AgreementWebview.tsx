import { useEffect } from 'react';
import { WebViewSwitch } from '../../components/WebViewSwitch/WebViewSwitch';
import { decodeHtml } from '../../model/HtmlText';
import { Events } from '../../platform/Events';
import { Router } from '../../platform/Router';

interface Props {
  /** The text of the page, escaped. */
  html?: string;
  title?: string;
  callBack?: () => void;
}

export function AgreementWebview({ html = '', title, callBack }: Props) {
  useEffect(() => Events.on('back', () => callBack?.()), [callBack]);
  const clickBack = () => {
    Router.pop();
    callBack?.();
  };
  return <WebViewSwitch html={decodeHtml(html)} title={title} onTitleBack={clickBack} />;
}
