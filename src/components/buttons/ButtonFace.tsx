import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';

export interface ButtonLook {
  /** The basic style. `style` can change it. */
  look?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** The style of a larger touch area around a small button. */
  reach?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

interface Props extends ButtonLook {
  text: string;
  /** Shown in place of the text. */
  children?: ReactNode;
  disable?: boolean;
  onceTouchTime?: number;
  /** If it answers false, the next press counts at once. */
  onPress: () => unknown;
}

/** Draws a button. It knows nothing of requests: see `SubmitButton` and `PressButton`. */
export function ButtonFace({ look, style, reach, textStyle, text, children, ...touch }: Props) {
  const face = [look, style];
  const caption = children ?? <Text style={textStyle}>{text}</Text>;
  return (
    <OnceTouch {...touch} activeOpacity={0.7} style={reach ?? face}>
      {reach ? <View style={face}>{caption}</View> : caption}
    </OnceTouch>
  );
}
