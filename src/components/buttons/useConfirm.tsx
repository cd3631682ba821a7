import { useEffect, useRef } from 'react';
import { CommonModal } from '../dialogs/CommonModal';
import type { ModalConfig } from '../dialogs/ModalConfig';

export type ConfirmConfig = Omit<ModalConfig, 'type' | 'onSubmit' | 'onCancel' | 'btnAutoHide'>;

/** Lets a button ask before it acts. `host` stands beside the button; every way of closing the dialog answers. */
export function useConfirm(config: ConfirmConfig | undefined) {
  const modal = useRef<CommonModal>(null);
  const answer = useRef((_isConfirmed: boolean) => {});
  // The dialog goes with its button.
  useEffect(() => () => answer.current(false), []);

  const confirmed = async () =>
    !config ||
    new Promise<boolean>(resolve => {
      answer.current = resolve;
      modal.current?.showModal({
        hideTitle: true,
        ...config,
        type: 'confirm',
        onSubmit: () => resolve(true),
        onCancel: () => resolve(false),
      });
    });
  return { confirmed, host: <CommonModal ref={modal} /> };
}
