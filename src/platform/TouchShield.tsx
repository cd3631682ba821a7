import { useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

/** The longest time, in milliseconds, and the largest distance between the two taps of a double tap. */
const DOUBLE_TAP = 350;
const REACH = 30;
/** A page that opens later than this after a touch, in milliseconds, surprises the user. */
const EXPECTED = 500;

/** The place and time of the last touch. */
const lastTouch = { x: 0, y: 0, time: -EXPECTED };

/** For the outermost view: remembers each touch and passes it on. */
export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  Object.assign(lastTouch, { x, y, time: performance.now() });
  return false;
}

interface Props {
  /** A new value for each new page. */
  page: unknown;
  /** Touches above this line, such as on a title bar, are not followed by a double tap. */
  below?: number;
}

/**
 * For a moment after a page has opened, ignores taps that were meant for the old one. If the page opens right after a
 * touch, these are taps at the same place. If it opens late, these are all taps.
 */
export function TouchShield({ page, below = 0 }: Props) {
  const last = useRef(page);
  const opened = useRef(0);
  const [taps, setTaps] = useState(0);
  const [area, setArea] = useState<'spot' | 'page'>();
  useLayoutEffect(() => {
    if (page === last.current && !taps) return;
    if (page !== last.current) opened.current = performance.now();
    last.current = page;
    setArea(performance.now() - lastTouch.time < EXPECTED ? 'spot' : 'page');
    const timer = setTimeout(setArea, DOUBLE_TAP, undefined);
    return () => clearTimeout(timer);
  }, [page, taps]);

  const { x, y } = lastTouch;
  if (!area || y <= below) return null;
  const isSpot = area === 'spot';
  return (
    <View
      testID="shield"
      style={isSpot ? [styles.spot, { left: x - REACH, top: y - REACH }] : StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => {
        // More taps may follow.
        if (isSpot && performance.now() - opened.current < DOUBLE_TAP) setTaps(taps + 1);
        return true;
      }}
    />
  );
}

const styles = StyleSheet.create({
  spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
