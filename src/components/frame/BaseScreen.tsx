import { Observer } from 'mobx-react';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { Component, createRef, type ReactNode } from 'react';
import { Router } from '../../platform/Router';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';
import { ScreenUploads, Uploads } from '../pictures/ScreenUploads';

/**
 * What a screen is derived from. It redraws when an observable value that `renderView` reads has changed,
 * and a failure while it is drawn replaces this screen alone.
 */
export abstract class BaseScreen<Props = object, State = object> extends Component<Props, State> {
  private modal = createRef<CommonModal>();
  private uploads = new Uploads();
  private endings: (() => void)[] = [];
  /** The screen was removed; what it has started may still answer. */
  protected isLeft = false;

  /** Before the first drawing. */
  initData() {}

  /** Once the screen stands: first requests, subscriptions. */
  fetchData() {}

  /** When the screen is removed. Answers to its requests may still come. */
  clearData() {}

  abstract renderView(): ReactNode;

  /** Subscriptions and timers that are over when the screen is removed. */
  protected endWhenLeft(...endings: (() => void)[]) {
    this.endings.push(...endings);
  }

  showModal = (config?: ModalConfig) => this.modal.current?.showModal(config);

  /** Says why something cannot be done, until the user has read it. */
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
      <ErrorBoundary onLeave={() => Router.replace('MainScreen')}>
        <ScreenUploads.Provider value={this.uploads}>
          <Observer>{() => <>{this.renderView()}</>}</Observer>
        </ScreenUploads.Provider>
        <CommonModal ref={this.modal} />
      </ErrorBoundary>
    );
  }
}
