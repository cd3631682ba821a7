import { useEffect, useRef } from 'react';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';

export interface ConfirmConfig extends Omit<ModalConfig, 'type' | 'onSubmit' | 'onCancel' | 'btnAutoHide'> {
  /** Checks the input in the dialog. If it answers an error, the dialog shows it and stays open. */
  faultOf?: () => string | undefined;
}

/** Only the dark background. The user cannot close it. */
const cover = { type: 'custom', backdropPressToClose: false, blankBackPress: false } as const;

/**
 * A question before a button's action. Draw `host` beside the button. `confirmed` answers false if the user cancels.
 * With `isCovering`, the page stays dark and takes no touches after a confirmed question, until `close` is called.
 */
export function useConfirm(given?: ConfirmConfig, isCovering = false) {
  const modal = useRef<CommonModal>(null);
  // If the button is removed, its dialog disappears too.
  const go = useRef(() => {});
  useEffect(() => () => go.current(), []);

  const confirmed = async (config = given) =>
    !config ||
    new Promise<boolean>(resolve => {
      // The page may have been closed already.
      if (!modal.current) return resolve(false);
      const here = Router.here();
      go.current = () => {
        // The page has removed the button, as another user has changed the record.
        if (here.isOnTop()) Toast.info('页面已更新，请核对后再操作');
        resolve(false);
      };
      const end = (isConfirmed: boolean) => {
        go.current = () => {};
        if (isConfirmed && isCovering) modal.current?.showModal(cover);
        else modal.current?.hideModal();
        resolve(isConfirmed);
      };
      modal.current?.showModal({
        hideTitle: true,
        ...config,
        type: 'confirm',
        btnAutoHide: false,
        onSubmit() {
          const fault = config.faultOf?.();
          if (fault) Toast.fail(fault);
          else end(true);
        },
        onCancel: () => end(false),
      });
    });
  return { confirmed, close: () => modal.current?.hideModal(), host: <CommonModal ref={modal} /> };
}
