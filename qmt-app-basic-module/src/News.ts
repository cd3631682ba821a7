import { makeAutoObservable, reaction } from 'mobx';
import { createContext, useContext, useEffect, useRef } from 'react';

/** Milliseconds in which what several people do counts as one piece of news. */
const PAUSE = 300;

/** Others have done something: what is on the screen may have changed. */
class NewsFromOthers {
  count = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    makeAutoObservable<this, 'timer'>(this, { timer: false }, { autoBind: true });
  }

  announce() {
    this.timer ??= setTimeout(this.tell, PAUSE);
  }

  private tell() {
    this.timer = undefined;
    this.count++;
  }
}

export const News = new NewsFromOthers();

/** Whether a scene or a tab is before the user's eyes: those that lie below keep their state. */
export const InSight = createContext(true);

/** Stands in a list or on a page that follows what others do: at once while it is in sight, else when it comes back. */
export function FollowNews({ renew }: { renew: () => void }) {
  const isInSight = useContext(InSight);
  const heard = useRef(News.count);
  useEffect(() => {
    if (!isInSight) return;
    const hear = (count: number) => {
      if (count === heard.current) return;
      heard.current = count;
      renew();
    };
    return reaction(() => News.count, hear, { fireImmediately: true });
  }, [isInSight, renew]);
  return null;
}
