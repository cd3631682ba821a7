import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds in which what several people do counts as one piece of news. */
const PAUSE = 300;

/** Milliseconds before each try to read again what could not be read. A line is mostly gone for some seconds only. */
const RETRIES = [3000, 3000, 3000, 3000, 6000, 12_000];
/** The same for all further ones. */
const LATER_RETRY = 24_000;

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

  /** What lies below the screen in sight may be old. */
  note() {
    this.all++;
  }

  announce() {
    this.timer ??= setTimeout(this.tell, PAUSE);
  }

  /** Something could not be read for want of a line: what is in sight may be old, and is soon asked for again. */
  miss() {
    if (this.retry) return;
    const { at, count } = this.lastRetry;
    // After some time without a failure the tries are counted anew.
    const tried = Date.now() - at > 2 * LATER_RETRY ? 0 : count;
    this.retry = setTimeout(() => {
      this.lastRetry = { at: Date.now(), count: tried + 1 };
      this.tell();
    }, RETRIES[tried] ?? LATER_RETRY);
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
    this.note();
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
