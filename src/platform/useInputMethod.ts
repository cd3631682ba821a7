import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Answers whether the field's input method is still composing a text. Phones do not tell: the answer is nothing,
 * and `onComposed` never runs.
 */
export function useInputMethod(
  _field: RefObject<TextInput | null>,
  _onComposed: (text: string) => void,
): () => boolean | undefined {
  return () => undefined;
}
