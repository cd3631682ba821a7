import { makeAutoObservable, observable } from 'mobx';
import type { ReactNode } from 'react';

export interface DialogLayer {
  content: ReactNode;
  /** Run by the back key; without it the key does nothing. */
  onRequestClose?: () => void;
}

/**
 * The dialogs that are open, the newest last. `AppFrame` draws them above the scenes and below the toast:
 * the toolkit's own dialogs would cover the toast, and one of them could not open while another closes.
 */
class Layers {
  open = observable.map<string, DialogLayer>(undefined, { deep: false });

  /** One has just closed: the second touch of an impatient finger must not reach what stood below it. */
  isClosing = false;
  private closing?: ReturnType<typeof setTimeout>;

  constructor() {
    makeAutoObservable<this, 'closing'>(this, { open: false, closing: false }, { autoBind: true });
  }

  put(id: string, layer: DialogLayer) {
    this.open.set(id, layer);
  }

  remove(id: string) {
    if (!this.open.delete(id)) return;
    this.isClosing = true;
    clearTimeout(this.closing);
    this.closing = setTimeout(this.endClosing, 300);
  }

  private endClosing() {
    this.isClosing = false;
  }
}

export const DialogLayers = new Layers();
