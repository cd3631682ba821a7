import { useEffect } from 'react';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';

/** Tells the opener of a page when the user leaves it, by the phone's back key or by the title's, which it returns. */
export function useBackCallback(callBack?: () => void) {
  useEffect(() => Events.on('back', () => callBack?.()), [callBack]);
  return () => {
    Router.pop();
    callBack?.();
  };
}
