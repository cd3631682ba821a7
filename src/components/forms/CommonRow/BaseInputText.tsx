import { copiedText } from 'qmt-app-basic-module/src/copiedText';
import { LARGEST_TEXT } from 'qmt-app-basic-module/src/Scaling';
import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Platform, type StyleProp, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { selectAll } from '../../../platform/selectAll';
import { Toast } from '../../../platform/Toast';
import { useInputMethod } from '../../../platform/useInputMethod';
import { Styles } from '../../Styles';
import { ThemeColors } from '../../ThemeColors';

/** Answers whether the user may type this text. */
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
  /** The current value. The field always shows it. Without it, the field stores its text itself. */
  initValue?: string;
  onChangeText?: (text: string) => void;
  /** With the keyboard "numeric", this makes the text an amount: 050 is reported as 50. */
  regular?: TypingFilter;
  limitFactor?: TypingFilter;
  /** For Chinese text: while the user is typing pinyin, the filters do not apply. */
  isChineseInput?: boolean;
  customStyle?: StyleProp<TextStyle>;
  ref?: Ref<BaseInputTextHandle>;
}

/** Cleans a number that the user pastes or types, such as "１３８ 0013 8000", "+86 138-…", "0531-…" or "12,345.60". */
const plain = (text: string) =>
  copiedText(text.normalize('NFKC').replace(/\s/g, ''))
    .replace(/^(0\d{2,3})-/, '$1')
    .replace(/^\d{4}(-\d{4})+-\d{1,4}$/, account => account.replaceAll('-', ''))
    .replace(/,(?=\d{3}(?!\d))/g, '')
    .replace(/。/g, '.');

/**
 * The value of a typed amount. While the user corrects 1050 or 1.5, the field shows 050, .5 or 1.: if that changed under
 * his fingers, the next key would make another number. The field shows the value when he leaves it.
 */
const amountIn = (text: string) =>
  text
    .replace(/^0+(?=\d)/, '')
    .replace(/^\./, '0.')
    .replace(/^(\d+)\.$/, '$1');

/** Where the new part of `next` begins and ends, compared with the text before the edit. */
function newPart(before: string, next: string) {
  let start = 0;
  while (start < next.length && next[start] === before[start]) start++;
  let end = next.length;
  for (let last = before.length; end > start && last > start && next[end - 1] === before[last - 1]; last--)
    end--;
  return [start, end];
}

/**
 * Shortens a text that an iPhone has let grow too long. Cuts off only the new part, not the words behind the cursor that
 * stood in the field before.
 */
function cut(before: string, next: string, maxLength: number) {
  const [start, end] = newPart(before, next);
  const room = maxLength - start - (next.length - end);
  // An emoji has two characters. Half of one would be sent as "�".
  const head = next.slice(0, start + room).replace(/[\uD800-\uDBFF]$/, '');
  return room < 0 ? before : head + next.slice(end);
}

/**
 * Whether the last edit may be unfinished pinyin. That has no capitals: those of a plate or a gate must not stand in a full
 * field until the form is sent without them.
 */
const mayBePinyin = (before: string, next: string) => /^[a-z\s]*$/.test(next.slice(...newPart(before, next)));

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
  // An object, so that every edit redraws the field, even if the text is the same: its owner may have corrected it.
  const [shown, setField] = useState<{ text: string; isSelected?: boolean }>({ text: initValue ?? '' });
  const { text } = shown;
  const accepted = useRef(text);
  /** The text that comes back after a refused key. */
  const kept = useRef(text);
  const setText = (next: string) => setField({ text: next });

  useLayoutEffect(() => {
    if (initValue === undefined || initValue === accepted.current) return;
    // The data of a photo may come while the user begins to type the same. What he types replaces it.
    const isTyping = !accepted.current && input.current?.isFocused();
    accepted.current = initValue;
    if (isTyping && text) return;
    kept.current = initValue;
    setField({ text: initValue, isSelected: isTyping });
  });
  useLayoutEffect(() => {
    if (shown.isSelected && input.current) selectAll(input.current, shown.text);
  }, [shown]);

  const { secureTextEntry, keyboardType = 'default', autoComplete, autoCapitalize } = field;
  // This keypad has no point.
  const isDigits = keyboardType === 'number-pad';
  const isNumber = isDigits || keyboardType === 'numeric';
  // Without a filter, it can also be the number of a document, in which each 0 counts.
  const isAmount = keyboardType === 'numeric' && !!regular;
  const isPlain = !!(regular || isNumber) && !isChineseInput;
  // The phone itself would cut off the last characters without a word, and also count spaces in a number.
  // A value that was not typed here may be too long, and may be shortened anywhere.
  // An iPhone also counts the letters of unfinished pinyin: "jinancangku" would not fit into a field for 9 characters.
  const isCutByPhone = isChineseInput && Platform.OS !== 'ios';
  const isTooLong = (next: string) =>
    !isCutByPhone && !!maxLength && next.length > maxLength && next.length >= accepted.current.length;
  const fits = (next: string) => !isNumber || !(isDigits ? /\D/ : /[０-９\s]/).test(next);
  const accepts = (next: string) =>
    // If it has wrong characters, it can be shortened until it is right.
    accepted.current.startsWith(next) ||
    (!isTooLong(next) && fits(next) && (!regular || regular(next)) && (!limitFactor || limitFactor(next)));

  const change = (typed: string) => {
    setText(typed);
    const composing = isComposing();
    if (composing) return;
    // Pinyin can leave spaces between the characters of a name.
    const trimmed = regular && isChineseInput ? typed.replace(/\s/g, '') : typed.trim();
    const next = isAmount ? amountIn(typed) : trimmed;
    if (next === accepted.current) {
      kept.current = typed;
    } else if (accepts(next)) {
      kept.current = typed;
      accepted.current = next;
      onChangeText?.(next);
      // Only the phone knows whether pinyin is being typed, so it must cut off long Chinese texts itself.
      if (isChineseInput && typed.length === maxLength && !/[a-z\s]$/i.test(typed))
        Toast.info(`最多输入${maxLength}字`);
    } else if (Platform.OS === 'ios' && isChineseInput && maxLength && isTooLong(next)) {
      const isPinyin = mayBePinyin(text, typed);
      change(cut(accepted.current, next, maxLength));
      if (isPinyin) setText(typed);
      else Toast.info(`最多输入${maxLength}字`);
    } else if (isPlain && plain(next) !== next) {
      change(plain(next));
    } else if (composing === false || !isChineseInput) {
      setText(kept.current);
      refuse(next);
    }
    // Otherwise the letters may still become Chinese characters. `onBlur` removes invalid text.
  };
  const refuse = (next: string) => {
    if (isTooLong(next)) return Toast.info(`最多输入${maxLength}位`);
    // `limitFactor` tells the user itself.
    if (limitFactor && regular?.(next)) return;
    if (!isDigits || fits(next)) return Toast.info(`无法输入“${next}”`);
    if (!next.includes('.')) return Toast.info('请输入数字');
    Toast.info('请输入整数');
    // The next key would make 15 of 1.5.
    input.current?.blur();
  };
  const isComposing = useInputMethod(input, change);

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));

  // No automatic correction for passwords, codes, number plates and numbers.
  const isVerbatim = !!(secureTextEntry || keyboardType !== 'default' || autoComplete || autoCapitalize);
  // In a password field, browsers ignore "off" and fill in the password of the login.
  const noCompletion = secureTextEntry && Platform.OS === 'web' ? 'new-password' : 'off';
  return (
    <TextInput
      placeholderTextColor={color.hint}
      {...field}
      maxFontSizeMultiplier={LARGEST_TEXT}
      maxLength={isCutByPhone ? maxLength : undefined}
      autoCapitalize={autoCapitalize ?? (isVerbatim ? 'none' : undefined)}
      autoComplete={autoComplete ?? (isVerbatim ? noCompletion : undefined)}
      autoCorrect={!isVerbatim}
      // The old name of `submitBehavior`, which browsers need. Without it, the return key adds a new line to long texts.
      blurOnSubmit={field.submitBehavior && (field.multiline || field.submitBehavior === 'blurAndSubmit')}
      spellCheck={!isVerbatim}
      ref={input}
      value={text}
      onChangeText={change}
      // The user need not delete a 0 before he types a number. Android would also select a 0 that he is typing.
      selectTextOnFocus={isNumber && !input.current?.isFocused() && /^0(\.0+)?$/.test(text)}
      onBlur={event => {
        if (Platform.OS === 'ios' && text !== accepted.current && isTooLong(text.trim())) refuse(text);
        kept.current = accepted.current;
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
  // In browsers, makes the field as high as its text. On phones it always is.
  growing: { fieldSizing: 'content' } as object,
});
