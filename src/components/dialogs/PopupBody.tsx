import { Image, TouchableOpacity, View } from 'react-native';
import { Screen } from '../../platform/Screen';
import { FrameImages } from '../frame/FrameImages';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import type { DialogBodyProps } from './DialogBodyProps';

/** A sheet at the bottom of the screen. */
export function PopupBody({ title, hideTitle, content, height, cancel }: DialogBodyProps) {
  return (
    <View style={[styles.sheet, { height }]}>
      {!hideTitle && (
        <View style={styles.bar}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="关闭"
            style={styles.reach}
            onPress={cancel}
          >
            <Image source={FrameImages.close} style={styles.close} />
          </TouchableOpacity>
          <Text style={styles.title}>{title}</Text>
          <View style={styles.reach}>
            <View style={styles.close} />
          </View>
        </View>
      )}
      <View style={styles.content}>{content}</View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  sheet: {
    width: '100%',
    paddingBottom: -Screen.safetyHeight,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: 'white',
  },
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  reach: { padding: 16 },
  close: { width: 12, height: 12 },
  title: { flex: 1, textAlign: 'center', color: color.text_routine_color, fontSize: 15 },
  content: { flex: 1 },
});
