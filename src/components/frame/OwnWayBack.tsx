import { InSight } from 'qmt-app-basic-module/src/DataChanges';
import { useContext, useEffect, useRef } from 'react';
import { onBackKey } from '../../platform/BackKey';
import { useNoSwipe } from '../../platform/useNoSwipe';

/**
 * For a scene that must not simply close, for example because it asks the user first. The back key calls `onBack`, and
 * the swipe of iPhones is turned off.
 */
export function OwnWayBack({ onBack }: { onBack: () => void }) {
  const isInSight = useContext(InSight);
  const latest = useRef({ onBack, isInSight });
  latest.current = { onBack, isInSight };
  useNoSwipe();
  useEffect(
    () =>
      onBackKey(() => {
        if (latest.current.isInSight) latest.current.onBack();
        return latest.current.isInSight;
      }),
    [],
  );
  return null;
}
