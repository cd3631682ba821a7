import { Platform, type TextProps, Text as ToolkitText } from 'react-native';
import { LARGEST_TEXT } from './Scaling';

/** Some Android phones have fonts of their own that cut off the last character. An empty name avoids them. */
const font = Platform.OS === 'android' ? { fontFamily: '' } : undefined;

export function Text({ style, ...props }: TextProps) {
  return <ToolkitText maxFontSizeMultiplier={LARGEST_TEXT} {...props} style={[font, style]} />;
}
