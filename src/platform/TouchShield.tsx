import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

/** The largest distance between the two taps of a double tap. */
const REACH = 30;
/** A page that opens later than this after a touch, in milliseconds, surprises the user. */
const EXPECTED = 500;

/** The place and time of the last touch. */
export const lastTouch = { x: 0, y: 0, time: -EXPECTED };

/** For the outermost view: remembers each touch and passes it on. */
export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  Object.assign(lastTouch, { x, y, time: performance.now() });
  return false;
}

/**
 * Put over a new page for a moment, it ignores taps that were meant for the old one. If the page opens right after a
 * touch, these are taps at the same place. If it opens late, these are all taps.
 */
export function TouchShield({ onSecondTap }: { onSecondTap: () => void }) {
  const [isExpected] = useState(() => performance.now() - lastTouch.time < EXPECTED);
  const { x, y } = lastTouch;
  return (
    <View
      testID="shield"
      style={isExpected ? [styles.spot, { left: x - REACH, top: y - REACH }] : StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => {
        if (isExpected) onSecondTap();
        return true;
      }}
    />
  );
}

const styles = StyleSheet.create({
  spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
