import { makeAutoObservable, observable } from 'mobx';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import type { ReactNode } from 'react';

interface DialogLayer {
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

  /** One has just come or gone: the second touch of an impatient finger means neither it nor what stood below it. */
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

  /** Begins the pause, and anew with each such touch: further taps do not mean either what stands there now. */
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
