import { Observer } from 'mobx-react';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { Component, createRef, type ReactNode } from 'react';
import { Router } from '../../platform/Router';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';
import { ScreenUploads, Uploads } from '../pictures/ScreenUploads';

/**
 * The base class of screens. A screen is redrawn when an observable value in `renderView` changes. If `renderView`
 * throws, only this screen shows the error page.
 */
export abstract class BaseScreen<Props = object, State = object> extends Component<Props, State> {
  private modal = createRef<CommonModal>();
  private uploads = new Uploads();
  private endings: (() => void)[] = [];
  /** The screen was closed. Check it after an `await`: answers to its requests may still come. */
  protected isLeft = false;

  /** Called before the first drawing. */
  initData() {}

  /** Called after the first drawing, for requests and subscriptions. */
  fetchData() {}

  /** Called when the screen is closed. */
  clearData() {}

  abstract renderView(): ReactNode;

  /** Takes functions that end subscriptions and timers. They are called when the screen is closed. */
  protected endWhenLeft(...endings: (() => void)[]) {
    this.endings.push(...endings);
  }

  showModal = (config?: ModalConfig) => this.modal.current?.showModal(config);

  /** Shows a text until the user presses 知道了. */
  showInfo = (text: string) => this.showModal({ type: 'alert', content: text, submitText: '知道了' });

  hideModal = () => this.modal.current?.hideModal();

  UNSAFE_componentWillMount() {
    this.initData();
  }

  componentDidMount() {
    this.fetchData();
  }

  componentWillUnmount() {
    this.isLeft = true;
    for (const end of this.endings) end();
    this.clearData();
  }

  render() {
    return (
      <ErrorBoundary onLeave={Router.recover}>
        <ScreenUploads.Provider value={this.uploads}>
          <Observer>{() => <>{this.renderView()}</>}</Observer>
        </ScreenUploads.Provider>
        <CommonModal ref={this.modal} />
      </ErrorBoundary>
    );
  }
}
