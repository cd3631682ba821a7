import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds in which what several people do counts as one piece of news. */
const PAUSE = 300;

/**
 * Milliseconds until what could not be read is asked for again. A line is mostly gone for some seconds only: after so many
 * tries each further failure doubles them, up to the last.
 */
const FIRST_RETRY = 3000;
const QUICK_RETRIES = 4;
const LAST_RETRY = 24_000;

/** What has changed behind the screen. */
class Changes {
  /** How often others have done something. */
  fromOthers = 0;
  /** The same with what the user does himself: that is on his screen already, but not on those below. */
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

  announce() {
    this.timer ??= setTimeout(this.tell, PAUSE);
  }

  /** Something could not be read for want of a line: what is in sight may be old, and is soon asked for again. */
  miss() {
    if (this.retry) return;
    const { at, count } = this.lastRetry;
    const tried = Date.now() - at > 2 * LAST_RETRY ? 0 : count;
    const wait = FIRST_RETRY * 2 ** Math.max(0, tried + 1 - QUICK_RETRIES);
    this.retry = setTimeout(
      () => {
        this.lastRetry = { at: Date.now(), count: tried + 1 };
        this.tell();
      },
      Math.min(wait, LAST_RETRY),
    );
  }

  /** Nobody looks at the app. */
  rest() {
    clearTimeout(this.timer);
    clearTimeout(this.retry);
    this.timer = undefined;
    this.retry = undefined;
  }

  private tell() {
    this.rest();
    this.all++;
    this.fromOthers++;
  }
}

export const DataChanges = new Changes();

/** Whether a scene or a tab is before the user's eyes: those that lie below keep their state. */
export const InSight = createContext(true);

/** Stands in a list or on a page that follows what happens: at once while it is in sight, else when it comes back. */
export function FollowChanges({ renew }: { renew: () => void }) {
  const isInSight = useContext(InSight);
  const known = useRef(DataChanges.all);
  useEffect(() => {
    if (!isInSight) return;
    if (known.current !== DataChanges.all) renew();
    const stop = reaction(() => DataChanges.fromOthers, renew);
    return () => {
      stop();
      known.current = DataChanges.all;
    };
  }, [isInSight, renew]);
  return null;
}
