import { createContext, type RefObject, useCallback, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { keepFieldInView, scrollToRow } from '../../platform/scrollToRow';
import { Styles } from '../Styles';

/** Brings a marked row into view. */
export const FormScrollContext = createContext<(row: View) => void>(scrollToRow);

/** The part of a page that scrolls and holds a form: the keyboard hides no field, and a touch needs no second one. */
export function FormScroll({ contentContainerStyle, ...props }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const show = useCallback((row: View) => scrollToRow(row, scroll.current, content.current), []);
  return (
    <FormScrollContext value={show}>
      <ScrollView
        ref={scroll}
        innerViewRef={content as RefObject<View>}
        keyboardShouldPersistTaps="handled"
        onLayout={() => keepFieldInView(scroll.current)}
        contentContainerStyle={[styles.content, contentContainerStyle]}
        {...props}
      />
    </FormScrollContext>
  );
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
