import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FormScroll } from '../forms/FormScroll';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  /** The box grows with its content. If that is too long, it scrolls, and the buttons stay visible. */
  minHeight?: number;
  title?: string;
  content: ReactNode;
  /** The buttons. */
  children: ReactNode;
}

/** The white box of a dialog with title, content and buttons. */
export function DialogBox({ minHeight, title, content, children }: Props) {
  return (
    <View style={[styles.box, { minHeight }]}>
      {title && <Text style={styles.title}>{title}</Text>}
      <FormScroll contentContainerStyle={styles.content} bounces={false}>
        {content}
      </FormScroll>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  box: {
    width: 320,
    maxHeight: '85%',
    paddingTop: 16,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: color.bg_line_color,
    backgroundColor: 'white',
  },
  title: { marginBottom: 15, textAlign: 'center', color: color.text_routine_color, fontSize: 15 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingBottom: 18,
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: color.bg_line_color },
});
