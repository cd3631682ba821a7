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

  constructor() {
    makeAutoObservable(this, { open: false }, { autoBind: true });
  }

  put(id: string, layer: DialogLayer) {
    this.open.set(id, layer);
  }

  remove(id: string) {
    this.open.delete(id);
  }
}

export const DialogLayers = new Layers();
