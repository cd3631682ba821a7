import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

export function useInputMethod(field: RefObject<TextInput | null>, onComposed: (text: string) => void) {
  const composing = useRef(false);
  const composed = useRef(onComposed);
  composed.current = onComposed;

  useEffect(() => {
    const input = field.current as unknown as HTMLInputElement;
    const start = () => {
      composing.current = true;
    };
    const end = () => {
      composing.current = false;
      composed.current(input.value);
    };
    // If the app removes invalid letters, browsers move the cursor to the end. This restores its place.
    const keepCursor = () => {
      const { value, selectionEnd } = input;
      const filtered = () => {
        if (selectionEnd === null || input.value === value) return;
        const position = input.value.length - (value.length - selectionEnd);
        input.setSelectionRange(position, position);
      };
      // On `window`, the event arrives after the app has removed the letters.
      window.addEventListener('input', filtered, { once: true });
    };
    input.addEventListener('input', keepCursor);
    input.addEventListener('compositionstart', start);
    input.addEventListener('compositionend', end);
    return () => {
      input.removeEventListener('input', keepCursor);
      input.removeEventListener('compositionstart', start);
      input.removeEventListener('compositionend', end);
    };
  }, [field]);

  return () => composing.current;
}
