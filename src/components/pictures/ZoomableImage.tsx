import { useRef, useState } from 'react';
import {
  Dimensions,
  type GestureResponderEvent,
  Image,
  type LayoutChangeEvent,
  PanResponder,
  StyleSheet,
  View,
} from 'react-native';
import { loadedSize } from '../../platform/loadedSize';

const LARGEST = 5;
/** A touch that moves less than this is a tap. */
const TAP = 8;

const still = { scale: 1, x: 0, y: 0 };

interface Size {
  width: number;
  height: number;
}

/** The distance of two fingers, and their middle as seen from the middle of the area. One finger only moves. */
function gripOf({ nativeEvent }: GestureResponderEvent, { height }: Size) {
  // A wide browser window shows the area in its middle, but counts touches from its edge.
  const { width } = Dimensions.get('window');
  // After the last finger is lifted, there are no touches.
  const [one = nativeEvent, other = one] = nativeEvent.touches;
  return {
    spread: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) || 1,
    x: (one.pageX + other.pageX - width) / 2,
    y: (one.pageY + other.pageY - height) / 2,
  };
}

/** Limits how far an enlarged picture moves: it always covers the place where it stood at first. */
function within({ scale, x, y }: typeof still, area: Size, { width, height }: Size) {
  if (scale <= 1) return still;
  const fit = Math.min(area.width / width, area.height / height);
  const limit = (offset: number, length: number) => {
    const most = (length * fit * (scale - 1)) / 2;
    return Math.max(-most, Math.min(offset, most));
  };
  return { scale, x: limit(x, width), y: limit(y, height) };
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

  const [{ panHandlers, onLayout, fit }] = useState(() => {
    let area: Size = { width: 0, height: 0 };
    let picture: Size | undefined;
    let shown = still;
    let start = still;
    let first = { spread: 1, x: 0, y: 0 };
    let moved = false;
    const show = (next: typeof still) => {
      shown = within(next, area, picture ?? area);
      setView(shown);
    };
    /** Called for each finger. Otherwise the picture would jump when one of them is lifted or put back. */
    const restart = (event: GestureResponderEvent) => {
      start = shown;
      first = gripOf(event, area);
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // On a phone, the gesture ends with the first finger that is lifted. The other one begins the next gesture.
      onMoveShouldSetPanResponder: () => true,
      onPanResponderStart(event) {
        moved = event.nativeEvent.touches.length > 1;
        restart(event);
      },
      onPanResponderEnd: restart,
      onPanResponderMove(event, { dx, dy }) {
        moved ||= Math.hypot(dx, dy) > TAP;
        const now = gripOf(event, area);
        const scale = Math.min(LARGEST, (start.scale * now.spread) / first.spread);
        const growth = scale / start.scale;
        // The point between the fingers moves with them.
        show({ scale, x: now.x - (first.x - start.x) * growth, y: now.y - (first.y - start.y) * growth });
      },
      onPanResponderRelease: () => !moved && tap.current(),
    });
    return {
      panHandlers,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        area = nativeEvent.layout;
        show(shown);
      },
      /** Called with the picture's own size, as soon as it is loaded. */
      fit(size: Size) {
        picture = size;
        show(shown);
      },
    };
  });

  return (
    <View
      accessibilityRole="imagebutton"
      accessibilityLabel="关闭大图"
      // Otherwise a phone's browser enlarges the whole page, and leaves it so.
      style={[StyleSheet.absoluteFill, { touchAction: 'none' } as object]}
      onLayout={onLayout}
      {...panHandlers}
    >
      <Image
        source={{ uri }}
        resizeMode="contain"
        onLoad={event => loadedSize(event, uri).then(fit)}
        onError={onError}
        style={[
          StyleSheet.absoluteFill,
          { transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }] },
        ]}
      />
    </View>
  );
}
