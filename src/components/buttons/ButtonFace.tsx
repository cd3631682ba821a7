import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';

export interface ButtonLook {
  /** The look that `style` is laid over. */
  look?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Lays a larger target around a face that is too small for a finger. */
  reach?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

interface Props extends ButtonLook {
  text: string;
  /** Drawn in place of the text. */
  children?: ReactNode;
  disable?: boolean;
  onceTouchTime?: number;
  /** What answers false was refused: the next press counts at once. */
  onPress: () => unknown;
}

/** What a button looks like, and where it can be touched. */
export function ButtonFace({ look, style, reach, textStyle, text, children, ...touch }: Props) {
  const face = [look, style];
  const caption = children ?? <Text style={textStyle}>{text}</Text>;
  return (
    <OnceTouch {...touch} activeOpacity={0.7} style={reach ?? face}>
      {reach ? <View style={face}>{caption}</View> : caption}
    </OnceTouch>
  );
}
