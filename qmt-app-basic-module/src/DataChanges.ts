import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds in which what several people do counts as one piece of news. */
const PAUSE = 300;

/** What has changed behind the screen. */
class Changes {
  /** How often others have done something. */
  fromOthers = 0;
  /** The same with what the user does himself: that is on his screen already, but not on those below. */
  all = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { all: false, timer: false }, { autoBind: true });
  }

  announce() {
    this.timer ??= setTimeout(this.tell, PAUSE);
  }

  private tell() {
    this.timer = undefined;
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
