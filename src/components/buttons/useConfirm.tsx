import { useEffect, useRef } from 'react';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';

export interface ConfirmConfig extends Omit<ModalConfig, 'type' | 'onSubmit' | 'onCancel' | 'btnAutoHide'> {
  /** What is still wrong with what was filled in: the dialog says it and stays. */
  faultOf?: () => string | undefined;
}

/** Lets a button ask before it acts. `host` stands beside the button; every way of closing the dialog answers. */
export function useConfirm(given?: ConfirmConfig) {
  const modal = useRef<CommonModal>(null);
  // The dialog goes with its button.
  const go = useRef(() => {});
  useEffect(() => () => go.current(), []);

  const confirmed = async (config = given) =>
    !config ||
    new Promise<boolean>(resolve => {
      // Its page may have gone before it could be asked.
      if (!modal.current) return resolve(false);
      const here = Router.here();
      go.current = () => {
        // Others have changed the record, and its button has gone with the question.
        if (here.isOnTop()) Toast.info('页面已更新，请核对后再操作');
        resolve(false);
      };
      const end = (isConfirmed: boolean) => {
        go.current = () => {};
        modal.current?.hideModal();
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
  return { confirmed, host: <CommonModal ref={modal} /> };
}
