import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { Toast, type ToastKind } from '../../platform/Toast';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { DialogLayers } from './DialogLayers';

/** Draws the toast. It never blocks touches, not even while loading. */
export const ToastHost = observer(() => {
  // During a question, the app waits for the user.
  const text = DialogLayers.open.size ? undefined : Toast.waiting;
  const toast = Toast.current ?? (text && ({ id: 0, kind: 'loading', text } as const));
  return (
    <View style={styles.place} accessibilityLiveRegion="polite">
      {toast && (
        // If one loading toast follows another, the spinner turns on instead of starting anew.
        <View
          key={toast.kind === 'loading' ? 'loading' : toast.id}
          style={[styles.box, toast.kind !== 'text' && styles.withSign]}
        >
          {signs[toast.kind]}
          <Text style={styles.text}>{toast.text}</Text>
        </View>
      )}
    </View>
  );
});

const styles = Styles.create({
  place: {
    position: 'absolute',
    top: 0,
    right: 0,
    // Above the middle, so that it does not cover the picture and text of an empty page.
    bottom: '32%',
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  box: {
    maxWidth: 280,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 6,
    alignItems: 'center',
    backgroundColor: '#404040',
  },
  withSign: { minWidth: 112, paddingTop: 18, paddingBottom: 14, gap: 12 },
  text: { color: 'white', fontSize: 14, lineHeight: 20, textAlign: 'center' },
  sign: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  tick: {
    width: 13,
    height: 25,
    marginBottom: 7,
    borderColor: 'white',
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: '45deg' }],
  },
  stroke: { position: 'absolute', width: 30, height: 2, backgroundColor: 'white' },
  rising: { transform: [{ rotate: '45deg' }] },
  falling: { transform: [{ rotate: '-45deg' }] },
  circle: { borderWidth: 2, borderColor: 'white', borderRadius: 20 },
  mark: { color: 'white', fontSize: 18, fontWeight: 'bold' },
});

const signs: Partial<Record<ToastKind, ReactNode>> = {
  loading: <ActivityIndicator color="white" size="large" />,
  success: (
    <View style={styles.sign}>
      <View style={styles.tick} />
    </View>
  ),
  fail: (
    <View style={styles.sign}>
      <View style={[styles.stroke, styles.rising]} />
      <View style={[styles.stroke, styles.falling]} />
    </View>
  ),
  info: (
    <View style={[styles.sign, styles.circle]}>
      <Text style={styles.mark}>i</Text>
    </View>
  ),
};
