import { Component, createRef } from 'react';
import { CommonModal } from './CommonModal';
import type { ModalConfig } from './ModalConfig';
import type { ModalEnum } from './ModalEnum';

type Config = Pick<
  ModalConfig,
  'title' | 'hideTitle' | 'height' | 'content' | 'cancelText' | 'submitText' | 'onSubmit'
>;

/**
 * A dialog of one type, opened through a ref. Unlike the dialogs of `BaseScreen`, a tap beside it does not close it.
 */
export abstract class ModalBase extends Component {
  protected abstract readonly type: ModalEnum;
  protected readonly defaults: Config = { height: 160 };
  private modal = createRef<CommonModal>();

  showModal = (config?: Config) =>
    this.modal.current?.showModal({
      ...this.defaults,
      ...config,
      type: this.type,
      blankBackPress: this.type === 'custom',
    });

  hideModal = () => this.modal.current?.hideModal();

  render() {
    return <CommonModal ref={this.modal} />;
  }
}

export class AlertModal extends ModalBase {
  protected readonly type = 'alert';
}

export class ConfirmModal extends ModalBase {
  protected readonly type = 'confirm';
}

export class PopupModal extends ModalBase {
  protected readonly type = 'popup';
}

export class CustomModal extends ModalBase {
  protected readonly type = 'custom';
}

export class TipsModal extends ModalBase {
  protected readonly type = 'tips';
  protected readonly defaults = { content: '呀，出了一点小状况' };
}
