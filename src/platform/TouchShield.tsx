import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

/** How far from the first touch the second one of an impatient finger may come down. */
const REACH = 30;
/** Milliseconds after a touch in which the user expects what it opens. */
const EXPECTED = 500;

/** Where and when the app was touched last. */
export const lastTouch = { x: 0, y: 0, time: -EXPECTED };

/** For the view around all others: it sees each touch and takes none. */
export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  Object.assign(lastTouch, { x, y, time: performance.now() });
  return false;
}

/**
 * Holds back taps that were meant for what has just gone: a second one at the place of the first, and any where the
 * change comes late. Otherwise every tap counts, as the first digit of a password does.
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
