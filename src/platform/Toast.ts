import { makeAutoObservable, observableRef } from 'mobx';

export type ToastKind = 'text' | 'info' | 'fail' | 'success' | 'loading';

/** In seconds. A loading toast is usually hidden by code, so its duration is only a limit. */
export const DEFAULT_DURATION = 2;
const LOADING_DURATION = 25;

/** The toast of the app. There is only one at a time; `ToastHost` draws it. */
class ToastService {
  current?: { id: number; kind: ToastKind; text: string; seconds: number };
  /** False while a web page of the platform shows its own messages. */
  isShow = true;
  /** False while the app is in the background. */
  isSeen = true;
  private waits: { text: string }[] = [];

  private timer?: ReturnType<typeof setTimeout>;
  private count = 0;

  constructor() {
    makeAutoObservable<this, 'waits' | 'timer' | 'count'>(
      this,
      { isSeen: false, waits: observableRef, timer: false, count: false },
      { autoBind: true },
    );
  }

  /** See `wait`. */
  get waiting() {
    return this.isShow ? this.waits.at(-1)?.text : undefined;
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
  /** Shows a message below the one that the user may still be reading. */
  add(text: string) {
    this.info(this.isSaying ? `${this.current?.text}\n${text}` : text);
  }
  /** Answers a function that hides this toast, but not a newer one. */
  loading(text: string, duration = LOADING_DURATION) {
    const id = this.put('loading', text, duration);
    return () => {
      if (id && this.current?.id === id) this.hide();
    };
  }

  /**
   * Says that the user must wait, whenever there is no other toast and no question. Answers the function that ends this.
   */
  wait(text = '请稍后···') {
    const wait = { text };
    this.waits = [...this.waits, wait];
    return () => this.endWait(wait);
  }

  private endWait(wait: object) {
    this.waits = this.waits.filter(other => other !== wait);
  }

  hide() {
    clearTimeout(this.timer);
    this.current = undefined;
  }

  /** Hides the toast only if it is a loading toast. */
  hideLoading() {
    if (this.current?.kind === 'loading') this.hide();
  }

  /** A toast in the background stays until the user is back and has seen it. */
  setSeen(isSeen: boolean) {
    this.isSeen = isSeen;
    this.startTime();
  }

  private startTime() {
    clearTimeout(this.timer);
    if (this.isSeen && this.current) this.timer = setTimeout(this.hide, this.current.seconds * 1000);
  }

  private put(kind: ToastKind, text: string, duration = DEFAULT_DURATION) {
    if (!this.isShow || !text) return;
    this.current = { id: ++this.count, kind, text, seconds: Math.min(duration, 60) };
    this.startTime();
    return this.count;
  }
}

export const Toast = new ToastService();
