import { makeAutoObservable, reaction } from 'mobx';

export type ToastKind = 'text' | 'info' | 'fail' | 'success' | 'loading';

/** Seconds; a loading toast stays until it is hidden or the longest request must have ended. */
export const DEFAULT_DURATION = 2;
const LOADING_DURATION = 25;

/** The one toast of the app. `ToastHost` draws what stands here. */
class ToastService {
  current?: { id: number; kind: ToastKind; text: string };
  /** Switched off while a page of the platform shows notices of its own. */
  isShow = true;

  private timer?: ReturnType<typeof setTimeout>;
  private count = 0;

  constructor() {
    makeAutoObservable<this, 'timer' | 'count'>(this, { timer: false, count: false }, { autoBind: true });
  }

  show(text: string, duration?: number) {
    this.put('text', text, duration);
  }
  info(text: string, duration?: number) {
    this.put('info', text, duration);
  }
  fail(text: string, duration?: number) {
    this.put('fail', text, duration);
  }
  success(text: string, duration?: number) {
    this.put('success', text, duration);
  }
  /** Answers how to take down this very toast. */
  loading(text: string, duration = LOADING_DURATION) {
    const id = this.put('loading', text, duration);
    return () => {
      if (id && this.current?.id === id) this.hide();
    };
  }

  /**
   * Lets the loading toast that stands come back whenever nothing else is said, as after a failure in the background.
   * Answers how to end that, and the toast that has come back.
   */
  keepLoading() {
    const kept = this.current;
    if (kept?.kind !== 'loading') return () => {};
    let endLoading = () => {};
    const end = reaction(
      () => !this.current,
      isSilent => {
        if (isSilent) endLoading = this.loading(kept.text);
      },
    );
    return () => {
      end();
      endLoading();
    };
  }

  hide() {
    clearTimeout(this.timer);
    this.current = undefined;
  }

  /** Takes down a loading toast whose request ended without a word; any other toast stays. */
  hideLoading() {
    if (this.current?.kind === 'loading') this.hide();
  }

  private put(kind: ToastKind, text: string, duration = DEFAULT_DURATION) {
    if (!this.isShow || !text) return;
    clearTimeout(this.timer);
    this.current = { id: ++this.count, kind, text };
    this.timer = setTimeout(this.hide, Math.min(duration, 60) * 1000);
    return this.count;
  }
}

export const Toast = new ToastService();
