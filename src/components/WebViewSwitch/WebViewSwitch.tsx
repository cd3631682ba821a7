import { createRef } from 'react';
import type { WebViewHandle } from '../../platform/WebView';
import { BaseScreen } from '../frame/BaseScreen';
import { WebPage, type WebPageProps } from './WebPage';

/** Shows a page of the platform inside a screen. */
export class WebViewSwitch extends BaseScreen<Omit<WebPageProps, 'ref'>> {
  private page = createRef<Pick<WebViewHandle, 'postMessage'>>();

  postMessage(text: string) {
    this.page.current?.postMessage(text);
  }

  renderView() {
    return <WebPage {...this.props} ref={this.page} />;
  }
}
