import { InSight } from 'qmt-app-basic-module/src/DataChanges';
import { useContext, useEffect, useRef } from 'react';
import { onBackKey } from '../../platform/BackKey';
import { useNoSwipe } from '../../platform/useNoSwipe';

/**
 * Stands in a scene that asks before it closes, or that has something else to close first: the back key then does what
 * the arrow does, and no swipe passes it by.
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
