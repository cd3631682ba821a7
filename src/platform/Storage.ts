import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that outlive the app's process. Nothing secret belongs here. */
export const Storage = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, text: string) => AsyncStorage.setItem(key, text),
  remove: (key: string) => AsyncStorage.removeItem(key),
};
