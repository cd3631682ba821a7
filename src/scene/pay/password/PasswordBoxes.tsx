import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';

export const PASSWORD_LENGTH = 6;

export interface PasswordBoxesProps {
  title: string;
  /** The number of typed digits. The digits themselves are never shown. */
  count: number;
  /** Shows the link "忘记密码？". */
  showTips?: boolean;
  /** Runs before the link opens its page. */
  callBack?: () => void;
}

export const PasswordBoxes = ({ title, count, showTips, callBack }: PasswordBoxesProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    <View accessible accessibilityRole="text" accessibilityLabel={`已输入${count}位`} style={styles.strip}>
      {Array.from({ length: PASSWORD_LENGTH }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a box is its position
        <View key={index} style={[styles.box, index > 0 && styles.next]}>
          {index < count && <Text style={styles.bullet}>•</Text>}
        </View>
      ))}
    </View>
    {showTips && (
      <OnceTouch
        style={styles.link}
        onPress={() => {
          callBack?.();
          Router.push('CheckPhone');
        }}
      >
        <Text style={styles.linkText}>忘记密码？</Text>
      </OnceTouch>
    )}
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  block: { alignItems: 'center', paddingTop: 16, paddingBottom: 24, backgroundColor: color.white_color },
  title: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  strip: {
    flexDirection: 'row',
    width: 300,
    height: 52,
    marginTop: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.hint,
  },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  next: { borderLeftWidth: 1, borderColor: color.off },
  bullet: { color: color.text_routine_color, fontSize: 24, lineHeight: 30 },
  link: {
    alignSelf: 'flex-end',
    height: 44,
    justifyContent: 'center',
    marginRight: 21,
    paddingHorizontal: 16,
  },
  linkText: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
});
