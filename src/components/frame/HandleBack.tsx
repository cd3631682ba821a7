import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { useContext, useEffect, useRef } from 'react';
import { onBackKey } from '../../platform/BackKey';
import { useNoSwipe } from '../../platform/useNoSwipe';

/**
 * For a scene that must not simply close, for example because it asks the user first. The back key calls `onBack`, and
 * the swipe of iPhones is turned off.
 */
export function HandleBack({ onBack }: { onBack: () => void }) {
  const isVisible = useContext(SceneVisible);
  const latest = useRef({ onBack, isVisible });
  latest.current = { onBack, isVisible };
  useNoSwipe();
  useEffect(
    () =>
      onBackKey(() => {
        if (latest.current.isVisible) latest.current.onBack();
        return latest.current.isVisible;
      }),
    [],
  );
  return null;
}
