import { makeAutoObservable, observable } from 'mobx';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import type { ReactNode } from 'react';

interface DialogLayer {
  content: ReactNode;
  /** Called by the back key. Without it, the back key does nothing. */
  onRequestClose?: () => void;
}

/**
 * The open dialogs, the newest last. `AppFrame` draws them above the scenes and below the toast. React Native's own
 * `Modal` would cover the toast, and cannot open while another one is closing.
 */
class Layers {
  open = observable.map<string, DialogLayer>(undefined, { deep: false });

  /** Counts the dialogs that were opened and closed. */
  changes = 0;

  constructor() {
    makeAutoObservable(this, { open: false }, { autoBind: true });
  }

  put(id: string, layer: DialogLayer) {
    if (!this.open.has(id)) this.changes++;
    this.open.set(id, layer);
  }

  remove(id: string) {
    if (!this.open.delete(id)) return;
    SceneRouter.closed++;
    this.changes++;
  }
}

export const DialogLayers = new Layers();
