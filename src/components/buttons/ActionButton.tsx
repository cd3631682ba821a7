import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ButtonStyles } from './ButtonStyles';
import { type ButtonActions, PressButton } from './PressButton';

type Props = ButtonActions & {
  text: string;
  type?: 'main' | 'disabled' | 'auxiliary';
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** Draws a line to the next button. */
  showLine?: boolean;
};

/** A button of the bar at the lower edge; several of them share its width. */
export function ActionButton({ type, buttonStyle, buttonTextStyle, showLine, ...actions }: Props) {
  const isMain = type === 'main';
  const isDisabled = type === 'disabled';
  return (
    <View style={styles.place}>
      <PressButton
        {...actions}
        disable={isDisabled}
        reach={styles.reach}
        look={isMain ? ButtonStyles.oneFlexMain : ButtonStyles.oneFlexAuxiliary}
        style={[buttonStyle, isDisabled && styles.disabled]}
        textStyle={[
          isMain ? ButtonStyles.maxMainText : ButtonStyles.maxAuxiliaryText,
          buttonTextStyle,
          isDisabled && styles.disabledText,
        ]}
      />
      {showLine && <View style={styles.line} />}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  place: { flex: 1, justifyContent: 'center' },
  // Four clear units over the content above: the face alone is too low for a finger.
  reach: { flexDirection: 'row', marginTop: -4, paddingTop: 4 },
  disabled: { backgroundColor: color.off, borderColor: color.off },
  disabledText: { color: color.white_color },
  line: { position: 'absolute', right: 0, width: -1, height: 20, backgroundColor: color.main_color },
});
