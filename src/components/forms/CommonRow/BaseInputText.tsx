import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { useInputMethod } from '../../../platform/useInputMethod';
import { Styles } from '../../Styles';
import { ThemeColors } from '../../ThemeColors';

/** Answers whether the field may hold the text. */
export type TypingFilter = (text: string) => unknown;

export interface BaseInputTextHandle {
  focus(): void;
  blur(): void;
}

export interface BaseInputTextProps
  extends Pick<
    TextInputProps,
    | 'accessibilityLabel'
    | 'autoCapitalize'
    | 'autoComplete'
    | 'editable'
    | 'keyboardType'
    | 'maxLength'
    | 'multiline'
    | 'onBlur'
    | 'onFocus'
    | 'onSubmitEditing'
    | 'placeholder'
    | 'placeholderTextColor'
    | 'returnKeyType'
    | 'secureTextEntry'
    | 'submitBehavior'
    | 'testID'
  > {
  /** What the owner holds: the field follows it. Without it the field keeps its own text. */
  initValue?: string;
  onChangeText?: (text: string) => void;
  regular?: TypingFilter;
  limitFactor?: TypingFilter;
  /** The field takes free Chinese text, typed through an input method. */
  isChineseInput?: boolean;
  customStyle?: StyleProp<TextStyle>;
  ref?: Ref<BaseInputTextHandle>;
}

export function BaseInputText({
  initValue,
  onChangeText,
  regular,
  limitFactor,
  isChineseInput,
  customStyle,
  onBlur,
  ref,
  ...field
}: BaseInputTextProps) {
  const input = useRef<TextInput>(null);
  // An object, so that every edit draws the field again and compares it with what its owner made of it.
  const [{ text }, setField] = useState({ text: initValue ?? '' });
  const accepted = useRef(text);
  const setText = (next: string) => setField({ text: next });

  useLayoutEffect(() => {
    if (initValue === undefined || initValue === accepted.current) return;
    accepted.current = initValue;
    setField({ text: initValue });
  });

  const accepts = (next: string) =>
    !next || ((!regular || regular(next)) && (!limitFactor || limitFactor(next)));

  const change = (next: string) => {
    setText(next);
    const composing = isComposing();
    if (composing || next === accepted.current) return;
    if (accepts(next)) {
      accepted.current = next;
      onChangeText?.(next);
    } else if (composing === false || !isChineseInput) {
      setText(accepted.current);
    }
    // Else the letters may still become Chinese characters; what is refused for good goes when the field is left.
  };
  const isComposing = useInputMethod(input, change);

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));

  const { secureTextEntry, keyboardType = 'default', autoComplete, autoCapitalize } = field;
  // Passwords, codes, plates and numbers are no words of a language.
  const isVerbatim = !!(secureTextEntry || keyboardType !== 'default' || autoComplete || autoCapitalize);
  return (
    <TextInput
      placeholderTextColor={color.hint}
      {...field}
      autoCapitalize={autoCapitalize ?? (isVerbatim ? 'none' : undefined)}
      autoComplete={autoComplete ?? (isVerbatim ? 'off' : undefined)}
      autoCorrect={!isVerbatim}
      // The older word for it, which is the browser's: otherwise its return key begins a new line.
      blurOnSubmit={field.submitBehavior && true}
      spellCheck={!isVerbatim}
      ref={input}
      value={text}
      onChangeText={change}
      onBlur={event => {
        setText(accepted.current);
        onBlur?.(event);
      }}
      style={[styles.input, field.multiline && styles.growing, customStyle]}
    />
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 13, color: color.text_routine_color },
  // A browser's field keeps two lines unless it is told to follow its text, as those of phones do.
  growing: { fieldSizing: 'content' } as object,
});
