import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

/** How far from the first touch the second one of an impatient finger may come down. */
const REACH = 30;

/** Where the app was touched last. */
export const lastTouch = { x: 0, y: 0 };

/** For the view around all others: it sees each touch and takes none. */
export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  Object.assign(lastTouch, { x, y });
  return false;
}

/**
 * Lies where the app was touched last: a second tap there was meant for what has just gone. Elsewhere every tap counts, as
 * the first digit of a password does.
 */
export const TouchShield = ({ onTouch }: { onTouch: () => void }) => (
  <View
    style={[styles.shield, { left: lastTouch.x - REACH, top: lastTouch.y - REACH }]}
    onStartShouldSetResponder={() => {
      onTouch();
      return true;
    }}
  />
);

const styles = StyleSheet.create({
  shield: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
