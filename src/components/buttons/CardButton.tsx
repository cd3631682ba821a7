import type { StyleProp, ViewStyle } from 'react-native';
import { Styles } from '../Styles';
import { ButtonStyles } from './ButtonStyles';
import { type ButtonActions, PressButton } from './PressButton';

type Props = ButtonActions & {
  text: string;
  /** "disabled" only looks disabled. It can be pressed, and its handler shows the reason. */
  type?: 'main' | 'disabled' | 'auxiliary';
  buttonStyle?: StyleProp<ViewStyle>;
};

const looks = {
  main: [ButtonStyles.cardButtonMain, ButtonStyles.minMainText],
  disabled: [ButtonStyles.cardButtonDisabled, ButtonStyles.minDisabledText],
  auxiliary: [ButtonStyles.cardButtonAuxiliary, ButtonStyles.minAuxiliaryBlackText],
} as const;

/** The small button on cards in lists. */
export function CardButton({ type = 'auxiliary', buttonStyle, ...actions }: Props) {
  const [look, caption] = looks[type];
  return (
    <PressButton {...actions} look={look} reach={styles.reach} style={buttonStyle} textStyle={caption} />
  );
}

const styles = Styles.create({ reach: { marginRight: 5, paddingVertical: 6 } });
