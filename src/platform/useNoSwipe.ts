import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** On iPhones, a swipe from the left edge closes a scene. This hook turns it off for its scene. */
export function useNoSwipe() {
  const scene = useContext(NavigationContext);
  useEffect(() => {
    const allow = (gestureEnabled: boolean) => scene?.setOptions({ gestureEnabled } as object);
    allow(false);
    return () => allow(true);
  }, [scene]);
}
