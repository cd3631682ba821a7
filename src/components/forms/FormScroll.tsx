import { createContext, type RefObject, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { keepFieldInView, scrollToRow } from '../../platform/scrollToRow';
import { Styles } from '../Styles';

/** Scrolls to a row with an error. */
export const FormScrollContext = createContext<(row: View) => void>(scrollToRow);

/**
 * The scroll view for forms. It keeps the focused field above the keyboard. A button needs only one touch while the
 * keyboard is open.
 */
export function FormScroll({ contentContainerStyle, ...props }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const show = useCallback((row: View) => scrollToRow(row, scroll.current, content.current), []);
  const height = useRef(0);
  return (
    <FormScrollContext value={show}>
      <ScrollView
        ref={scroll}
        innerViewRef={content as RefObject<View>}
        keyboardShouldPersistTaps="handled"
        onLayout={() => keepFieldInView(scroll.current)}
        // A field grows with its text. An iPhone would leave the new lines below the keyboard.
        onContentSizeChange={(_, next) => {
          keepFieldInView(scroll.current, next - height.current);
          height.current = next;
        }}
        contentContainerStyle={[styles.content, contentContainerStyle]}
        {...props}
      />
    </FormScrollContext>
  );
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
