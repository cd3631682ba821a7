import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** An iPhone's swipe from the edge closes a scene at once. Where this stands there is none. */
export function useNoSwipe() {
  const scene = useContext(NavigationContext);
  useEffect(() => {
    const allow = (gestureEnabled: boolean) => scene?.setOptions({ gestureEnabled } as object);
    allow(false);
    return () => allow(true);
  }, [scene]);
}
