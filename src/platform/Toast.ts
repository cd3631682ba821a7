import { makeAutoObservable, reaction } from 'mobx';

export type ToastKind = 'text' | 'info' | 'fail' | 'success' | 'loading';

/** In seconds. A loading toast is usually hidden by code, so its duration is only a limit. */
export const DEFAULT_DURATION = 2;
const LOADING_DURATION = 25;

/** The toast of the app. There is only one at a time; `ToastHost` draws it. */
class ToastService {
  current?: { id: number; kind: ToastKind; text: string };
  /** False while a web page of the platform shows its own messages. */
  isShow = true;
  /** The visible pages that wait for an answer. As long as there are any, `ToastHost` says so between other toasts. */
  private waits = 0;

  private timer?: ReturnType<typeof setTimeout>;
  private count = 0;

  constructor() {
    makeAutoObservable<this, 'timer' | 'count'>(this, { timer: false, count: false }, { autoBind: true });
  }

  get isWaiting() {
    return this.waits > 0;
  }

  /** Shows a message, not only that something is loading. */
  get isSaying() {
    return !!this.current && this.current.kind !== 'loading';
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
  /** Answers a function that hides this toast, but not a newer one. */
  loading(text: string, duration = LOADING_DURATION) {
    const id = this.put('loading', text, duration);
    return () => {
      if (id && this.current?.id === id) this.hide();
    };
  }

  /**
   * Shows the current loading toast again after other toasts, for example after an error in the background, unless the
   * user has left. Answers the function that ends this and hides the toast.
   */
  keepLoading(isAwaited = () => true) {
    const kept = this.current;
    if (kept?.kind !== 'loading') return () => {};
    let endLoading = () => {};
    const end = reaction(
      () => !this.current,
      isSilent => {
        if (isSilent && isAwaited()) endLoading = this.loading(kept.text);
      },
    );
    return () => {
      end();
      endLoading();
    };
  }

  /** Answers the function that ends this. */
  wait() {
    this.waits++;
    return this.endWait;
  }

  private endWait() {
    this.waits--;
  }

  hide() {
    clearTimeout(this.timer);
    this.current = undefined;
  }

  /** Hides the toast only if it is a loading toast. */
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
