import { Observer } from 'mobx-react';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { Component, createRef, type ReactNode } from 'react';
import { Router } from '../../platform/Router';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';

/**
 * What a screen is derived from. It redraws when an observable value that `renderView` reads has changed,
 * and a failure while it is drawn replaces this screen alone.
 */
export abstract class BaseScreen<Props = object, State = object> extends Component<Props, State> {
  private modal = createRef<CommonModal>();

  /** Before the first drawing. */
  initData() {}

  /** Once the screen stands: first requests, subscriptions. */
  fetchData() {}

  /** When the screen is removed. Answers to its requests may still come. */
  clearData() {}

  abstract renderView(): ReactNode;

  showModal = (config?: ModalConfig) => this.modal.current?.showModal(config);

  hideModal = () => this.modal.current?.hideModal();

  UNSAFE_componentWillMount() {
    this.initData();
  }

  componentDidMount() {
    this.fetchData();
  }

  componentWillUnmount() {
    this.clearData();
  }

  render() {
    return (
      <ErrorBoundary onLeave={() => Router.replace('MainScreen')}>
        <Observer>{() => <>{this.renderView()}</>}</Observer>
        <CommonModal ref={this.modal} />
      </ErrorBoundary>
    );
  }
}
