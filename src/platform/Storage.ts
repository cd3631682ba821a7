import AsyncStorage from '@react-native-async-storage/async-storage';

/** Stores texts on the phone, without protection: never put secrets here. */
export const Storage = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, text: string) => AsyncStorage.setItem(key, text),
  remove: (key: string) => AsyncStorage.removeItem(key),
};
