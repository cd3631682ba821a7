import { useEffect, useRef } from 'react';

/** Answers a function that tells whether the component is still mounted, for use after an `await`. */
export function useIsMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return () => isMounted.current;
}
