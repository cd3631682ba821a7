import type { StyleProp, ViewStyle } from 'react-native';
import { ButtonStyles } from './ButtonStyles';
import { type ButtonActions, PressButton } from './PressButton';

interface Props extends ButtonActions {
  text?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  disable?: boolean;
}

export function RoundMainButton({ text = '确定', buttonStyle, ...actions }: Props) {
  return (
    <PressButton
      {...actions}
      text={text}
      look={ButtonStyles.oneCircularButtonMain}
      style={buttonStyle}
      textStyle={ButtonStyles.maxMainText}
    />
  );
}
