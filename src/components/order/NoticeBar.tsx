import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  yellowBackgroundText?: string;
  /** Shown at the right. */
  lastText?: string;
}

/** A yellow line with a notice, above a detail page or a form. */
export const NoticeBar = ({ yellowBackgroundText, lastText }: Props) =>
  !!yellowBackgroundText && (
    <View style={styles.bar}>
      <Text style={[styles.text, styles.notice]}>{yellowBackgroundText}</Text>
      {!!lastText && <Text style={styles.text}>{lastText}</Text>}
    </View>
  );

const styles = Styles.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: ThemeColors.color.notice_bg,
  },
  text: { color: ThemeColors.color.notice, fontSize: 12, fontWeight: 'bold' },
  notice: { flexShrink: 1 },
});
