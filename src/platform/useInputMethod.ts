import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Answers a function that tells whether the user is still composing a text, for example in pinyin. Phones do not tell:
 * there it answers undefined, and `onComposed` is never called.
 */
export function useInputMethod(
  _field: RefObject<TextInput | null>,
  _onComposed: (text: string) => void,
): () => boolean | undefined {
  return () => undefined;
}
