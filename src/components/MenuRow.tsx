import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';
import { Images } from '../model/Images';
import { RedDot } from './RedDot';
import { Styles } from './Styles';
import { Text } from './Text';
import { ThemeColors } from './ThemeColors';

interface Props {
  title: string;
  /** Shows a red dot after the title. */
  badge?: boolean;
  /** A note in brackets after the title. */
  content?: string;
  image?: ImageSourcePropType;
  onPress?: () => void;
  status?: string;
  statusStyle?: StyleProp<TextStyle>;
  showBottomLine?: boolean;
  showRightIcon?: boolean;
  testID?: string;
}

/** A row of a menu, with a title and a status. */
export function MenuRow({
  title,
  badge,
  content,
  image,
  onPress,
  status,
  statusStyle,
  showBottomLine = true,
  showRightIcon = true,
  testID,
}: Props) {
  return (
    <OnceTouch
      accessibilityRole={onPress ? 'button' : 'text'}
      disable={!onPress}
      activeOpacity={0.7}
      style={[styles.row, showBottomLine && styles.line]}
      testID={testID}
      onPress={onPress}
    >
      {image && <Image source={image} style={styles.image} resizeMode="contain" />}
      <Text style={styles.title}>{title}</Text>
      {badge && <RedDot style={styles.badge} />}
      {!!content && <Text style={styles.note}>({content})</Text>}
      <Text style={[styles.note, styles.status, statusStyle]}>{status}</Text>
      {showRightIcon && (
        <Image source={Images.common.icon_right_arrow} style={styles.arrow} resizeMode="contain" />
      )}
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 47,
    paddingLeft: 16,
    paddingRight: 10,
    paddingVertical: 6,
    backgroundColor: 'white',
  },
  line: { borderBottomWidth: 1, borderColor: '#e7e7e7' },
  image: { width: 16, height: 16, marginRight: 8 },
  title: { flexShrink: 0, color: color.text_routine_color, fontSize: 15 },
  badge: { marginTop: 1, marginHorizontal: 3 },
  note: { flexShrink: 1, color: color.text_four_auxiliary_color, fontSize: 13 },
  status: { flexGrow: 1, paddingLeft: 12, paddingRight: 17, textAlign: 'right' },
  arrow: { width: 7, height: 12, marginRight: 16 },
});
