import type { TextInput } from 'react-native';

export const selectAll = (field: TextInput) => (field as unknown as HTMLInputElement).select();
