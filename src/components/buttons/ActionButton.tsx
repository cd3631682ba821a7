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
  /** Draws a line between this button and the next one. */
  showLine?: boolean;
};

/** A button in the bar at the bottom of a page. Several buttons share its width. */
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
  // The touch area is 4 units higher than the visible button, so that a finger hits it.
  reach: { flexDirection: 'row', marginTop: -4, paddingTop: 4 },
  disabled: { backgroundColor: color.off, borderColor: color.off },
  disabledText: { color: color.white_color },
  line: { position: 'absolute', right: 0, width: -1, height: 20, backgroundColor: color.main_color },
});
