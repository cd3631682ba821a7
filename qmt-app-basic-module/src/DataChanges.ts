import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds to wait after a change, so that several changes cause only one refresh. */
const PAUSE = 300;

/** Milliseconds before each retry of a failed read. Most network failures last only some seconds. */
const RETRIES = [3000, 3000, 3000, 3000, 6000, 12_000];
/** Milliseconds before each later retry. */
const LATER_RETRY = 24_000;

/** Tells lists and pages that their data may be old. */
class Changes {
  /** Counts changes by other users. Visible pages refresh when it grows. */
  fromOthers = 0;
  /** Counts all changes, also the user's own. Hidden pages compare it when they are visible again. */
  all = 0;
  private timer?: ReturnType<typeof setTimeout>;
  private retry?: ReturnType<typeof setTimeout>;
  private lastRetry = { at: 0, count: 0 };

  constructor() {
    makeAutoObservable<this, 'timer' | 'retry' | 'lastRetry'>(
      this,
      { all: false, timer: false, retry: false, lastRetry: false },
      { autoBind: true },
    );
  }

  /** The user has changed something: the pages below the current one may be old. */
  markOld() {
    this.all++;
  }

  /** Another user may have changed something. */
  refreshSoon() {
    this.markOld();
    this.timer ??= setTimeout(this.tell, PAUSE);
  }

  /** A read has failed on a bad network: visible pages refresh after a while. */
  retryLater() {
    if (this.retry) return;
    const { at, count } = this.lastRetry;
    // After some time without a failure, the retries start again from the first.
    const tried = Date.now() - at > 2 * LATER_RETRY ? 0 : count;
    this.retry = setTimeout(() => {
      this.lastRetry = { at: Date.now(), count: tried + 1 };
      this.markOld();
      this.tell();
    }, RETRIES[tried] ?? LATER_RETRY);
  }

  /** Visible pages do not know the last changes yet. */
  get isWaiting() {
    return !!this.timer;
  }

  /** The app is in the background: no refresh. */
  pause() {
    clearTimeout(this.timer);
    clearTimeout(this.retry);
    this.timer = undefined;
    this.retry = undefined;
  }

  private tell() {
    this.pause();
    this.fromOthers++;
  }
}

export const DataChanges = new Changes();

/** Whether this scene or tab is visible. Hidden ones stay mounted. */
export const SceneVisible = createContext(true);

/** Tells a press whether its scene is on top. Unlike `SceneVisible`, it redraws nothing when that changes. */
export const SceneOnTop = createContext((): boolean => true);

/** Put into a list or page, calls `renew` after changes: at once if it is visible, else when it is visible again. */
export function FollowChanges({ renew }: { renew: () => void }) {
  const isVisible = useContext(SceneVisible);
  const known = useRef(DataChanges.all);
  useEffect(() => {
    if (!isVisible) return;
    if (known.current !== DataChanges.all) renew();
    const stop = reaction(() => DataChanges.fromOthers, renew);
    return () => {
      stop();
      if (!DataChanges.isWaiting) known.current = DataChanges.all;
    };
  }, [isVisible, renew]);
  return null;
}
