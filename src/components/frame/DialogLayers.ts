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

  /**
   * True for a moment after a dialog has opened or closed. The second tap of a double tap must not press a new button.
   */
  isChanging = false;
  private change?: ReturnType<typeof setTimeout>;

  constructor() {
    makeAutoObservable<this, 'change'>(this, { open: false, change: false }, { autoBind: true });
  }

  put(id: string, layer: DialogLayer) {
    if (!this.open.has(id)) this.holdOn();
    this.open.set(id, layer);
  }

  remove(id: string) {
    if (!this.open.delete(id)) return;
    SceneRouter.closed++;
    this.holdOn();
  }

  /** Ignores taps for 300 ms. Each ignored tap starts this time again, as more may follow. */
  holdOn() {
    this.isChanging = true;
    clearTimeout(this.change);
    this.change = setTimeout(this.endChange, 300);
  }

  private endChange() {
    this.isChanging = false;
  }
}

export const DialogLayers = new Layers();
