import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';

interface Props {
  /** The box grows with its content, so that a long text never runs over the buttons. */
  minHeight?: number;
  title?: string;
  content: ReactNode;
  /** The buttons. */
  children: ReactNode;
}

/** The white box of a question or a notice: title, content, and buttons below a line. */
export function DialogBox({ minHeight, title, content, children }: Props) {
  return (
    <View style={[styles.box, { minHeight }]}>
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.content}>{content}</View>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const styles = Styles.create({
  box: {
    width: 320,
    paddingTop: 16,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: '#f5f5f5',
    backgroundColor: 'white',
  },
  title: { marginBottom: 15, textAlign: 'center', color: '#333', fontSize: 15 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    marginBottom: 18,
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: '#f5f5f5' },
});
