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

/** A number as people paste it or type it: "１３８ 0013 8000", "+86 138…", "12,345.60", ".5". */
const plain = (text: string) =>
  text
    .normalize('NFKC')
    // Phones put invisible marks around a copied contact.
    .replace(/[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '')
    .replace(/^\+86(?=1\d{10}$)/, '')
    .replace(/,(?=\d{3}(?!\d))/g, '')
    .replace(/。/g, '.')
    .replace(/^\./, '0.');

export function BaseInputText({
  initValue,
  onChangeText,
  regular,
  limitFactor,
  isChineseInput,
  customStyle,
  maxLength,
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

  const { secureTextEntry, keyboardType = 'default', autoComplete, autoCapitalize } = field;
  // Measured here, after a pasted number has lost its blanks: the phone would cut off the last digits.
  const isNumber = keyboardType === 'numeric';
  const isPlain = !!(regular || limitFactor || isNumber) && !isChineseInput && !secureTextEntry;
  const fits = (next: string) =>
    !isPlain || (next.length <= (maxLength ?? next.length) && !(isNumber && /[０-９]/.test(next)));
  const accepts = (next: string) =>
    !next || (fits(next) && (!regular || regular(next)) && (!limitFactor || limitFactor(next)));

  const change = (next: string) => {
    setText(next);
    const composing = isComposing();
    if (composing || next === accepted.current) return;
    if (accepts(next)) {
      accepted.current = next;
      onChangeText?.(next);
    } else if (isPlain && plain(next) !== next) {
      change(plain(next));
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

  // Passwords, codes, plates and numbers are no words of a language.
  const isVerbatim = !!(secureTextEntry || keyboardType !== 'default' || autoComplete || autoCapitalize);
  return (
    <TextInput
      placeholderTextColor={color.hint}
      {...field}
      maxLength={isPlain ? undefined : maxLength}
      autoCapitalize={autoCapitalize ?? (isVerbatim ? 'none' : undefined)}
      autoComplete={autoComplete ?? (isVerbatim ? 'off' : undefined)}
      autoCorrect={!isVerbatim}
      // The browser knows only this older name of it; without it the return key would begin a new line.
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
