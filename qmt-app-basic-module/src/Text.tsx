import { Platform, type TextProps, Text as ToolkitText } from 'react-native';

/** On Android every text uses the system font; the makers' own fonts cut off its last character. */
const font = Platform.OS === 'android' ? { fontFamily: '' } : undefined;

export function Text({ style, ...props }: TextProps) {
  return <ToolkitText {...props} style={[font, style]} />;
}
