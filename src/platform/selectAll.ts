import type { TextInput } from 'react-native';

/** Selects the text of a field, so that the next key replaces it. */
export const selectAll = (field: TextInput, text: string) => field.setSelection(0, text.length);
