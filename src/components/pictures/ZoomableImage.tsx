import { useRef, useState } from 'react';
import {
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
function gripOf({ nativeEvent: { touches } }: GestureResponderEvent, { width, height }: Size) {
  const [one, other = one] = touches;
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
    let first: ReturnType<typeof gripOf> | undefined;
    let moved = false;
    const show = (next: typeof still) => {
      shown = within(next, area, picture ?? area);
      setView(shown);
    };
    const restart = () => {
      start = shown;
      first = undefined;
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        moved = false;
      },
      // Called for each finger. Otherwise the picture would jump when one of them is lifted or put back.
      onPanResponderStart: restart,
      onPanResponderEnd: restart,
      onPanResponderMove: (event, { dx, dy }) => {
        const now = gripOf(event, area);
        moved ||= event.nativeEvent.touches.length > 1 || Math.hypot(dx, dy) > TAP;
        first ??= now;
        const scale = Math.min(LARGEST, (start.scale * now.spread) / first.spread);
        const growth = scale / start.scale;
        // What lies between the fingers stays there.
        show({ scale, x: now.x - (first.x - start.x) * growth, y: now.y - (first.y - start.y) * growth });
      },
      onPanResponderRelease: () => !moved && tap.current(),
    });
    return {
      panHandlers,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        area = nativeEvent.layout;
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
