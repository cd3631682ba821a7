import { useRef, useState } from 'react';
import { type GestureResponderEvent, Image, PanResponder, StyleSheet, View } from 'react-native';

const LARGEST = 5;
/** A touch that moves less than this is a tap. */
const TAP = 8;

const still = { scale: 1, x: 0, y: 0 };

function spread({ nativeEvent: { touches } }: GestureResponderEvent) {
  return touches.length < 2
    ? 0
    : Math.hypot(touches[0].pageX - touches[1].pageX, touches[0].pageY - touches[1].pageY);
}

interface Props {
  uri: string;
  onTap: () => void;
  /** Called if the picture cannot be loaded. */
  onError: () => void;
}

/** A picture that the user can enlarge with two fingers and move with one. */
export function ZoomableImage({ uri, onTap, onError }: Props) {
  const [view, setView] = useState(still);
  const tap = useRef(onTap);
  tap.current = onTap;

  const [responder] = useState(() => {
    let shown = still;
    let start = still;
    let startSpread = 0;
    let moved = false;
    const show = (next: typeof still) => {
      shown = next.scale > 1 ? next : still;
      setView(shown);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        start = shown;
        startSpread = 0;
        moved = false;
      },
      onPanResponderMove: (event, { dx, dy }) => {
        const fingers = spread(event);
        moved ||= fingers > 0 || Math.hypot(dx, dy) > TAP;
        if (!fingers) return !startSpread && show({ ...start, x: start.x + dx, y: start.y + dy });
        startSpread ||= fingers;
        show({ ...start, scale: Math.min(LARGEST, (start.scale * fingers) / startSpread) });
      },
      onPanResponderRelease: () => !moved && tap.current(),
    });
  });

  return (
    <View
      accessibilityRole="imagebutton"
      accessibilityLabel="关闭大图"
      style={StyleSheet.absoluteFill}
      {...responder.panHandlers}
    >
      <Image
        source={{ uri }}
        resizeMode="contain"
        onError={onError}
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }] },
        ]}
      />
    </View>
  );
}
