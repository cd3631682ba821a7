import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds in which what several people do counts as one piece of news. */
const PAUSE = 300;

/** Milliseconds until what could not be read is asked for again. Each further failure doubles them up to the last. */
const FIRST_RETRY = 3000;
const LAST_RETRY = 24_000;

/** What has changed behind the screen. */
class Changes {
  /** How often others have done something. */
  fromOthers = 0;
  /** The same with what the user does himself: that is on his screen already, but not on those below. */
  all = 0;
  private timer?: ReturnType<typeof setTimeout>;
  private retry?: ReturnType<typeof setTimeout>;
  private lastRetry = { at: 0, wait: FIRST_RETRY };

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
    const { at, wait } = this.lastRetry;
    const isFirst = Date.now() - at > 2 * LAST_RETRY;
    this.lastRetry.wait = isFirst ? FIRST_RETRY : Math.min(2 * wait, LAST_RETRY);
    this.retry = setTimeout(() => {
      this.lastRetry.at = Date.now();
      this.tell();
    }, this.lastRetry.wait);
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
