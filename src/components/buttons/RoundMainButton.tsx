import type { StyleProp, ViewStyle } from 'react-native';
import { Styles } from '../Styles';
import { ButtonStyles } from './ButtonStyles';
import { type ButtonActions, PressButton } from './PressButton';

type Props = ButtonActions & {
  text?: string;
  /** Width and margins of the button. */
  buttonStyle?: StyleProp<ViewStyle>;
  disable?: boolean;
};

export function RoundMainButton({ text = '确定', buttonStyle, ...actions }: Props) {
  return (
    <PressButton
      {...actions}
      text={text}
      look={ButtonStyles.oneCircularButtonMain}
      style={styles.face}
      reach={[ButtonStyles.oneCircularButtonMain, styles.reach, buttonStyle]}
      textStyle={ButtonStyles.maxMainText}
    />
  );
}

const styles = Styles.create({
  face: { width: '100%', marginHorizontal: 0 },
  // The touch area is higher than the visible button, so that a finger hits it.
  reach: { height: 44, marginVertical: -2, backgroundColor: 'transparent' },
});
