import { useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';

/** The longest time, in milliseconds, and the largest distance between the two taps of a double tap. */
const DOUBLE_TAP = 300;
const REACH = 30;
/** A page that opens later than this after a touch, in milliseconds, surprises the user. */
const EXPECTED = 500;

/** The place and time of the last touch. `x` counts from the middle of the window: a wide browser shows the app there. */
const lastTouch = { x: 0, y: 0, time: -EXPECTED };

/** Without it, a double click in a browser selects the texts of the new page. */
const unselectable = { userSelect: 'none' } as object;

/** For the outermost view: remembers each touch and passes it on. */
export function noteTouch({ nativeEvent: { pageX, pageY: y } }: GestureResponderEvent) {
  const x = pageX - Dimensions.get('window').width / 2;
  Object.assign(lastTouch, { x, y, time: performance.now() });
  return false;
}

/** For the phone's own way back, by key or swipe: the user expects what is below, and his next tap counts. */
export function noteWayBack() {
  lastTouch.y = 0;
}

interface Props {
  /** A new value means that another page has opened. */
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
  const [area, setArea] = useState<ViewStyle>();
  useLayoutEffect(() => {
    if (page === last.current) return;
    last.current = page;
    const { x, y, time } = lastTouch;
    const isExpected = performance.now() - time < EXPECTED;
    const spot = {
      left: '50%',
      marginLeft: x - REACH,
      top: y - REACH,
      width: 2 * REACH,
      height: 2 * REACH,
    } as const;
    const covered = isExpected ? ({ position: 'absolute', ...spot } as const) : StyleSheet.absoluteFill;
    setArea(y > below ? covered : undefined);
    const timer = setTimeout(setArea, DOUBLE_TAP, undefined);
    return () => clearTimeout(timer);
  }, [page, below]);
  return area && <View testID="shield" style={[area, unselectable]} onStartShouldSetResponder={() => true} />;
}
