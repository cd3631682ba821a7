import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

/**
 * Marks in plain storage that the app has run before. An iPhone deletes plain storage with the app, but keeps protected
 * storage. So without this mark the app is newly installed, and an old token must not log in the phone's next owner.
 */
const INSTALLED_KEY = 'installed';

/** The phone's protected storage. Older versions of the app used plain storage: `read` moves their token here. */
export const TokenStorage = {
  async read(key: string): Promise<string | null> {
    if (!(await AsyncStorage.getItem(INSTALLED_KEY))) {
      await SecureStore.deleteItemAsync(key);
      await AsyncStorage.setItem(INSTALLED_KEY, 'true');
    }
    const stored = await SecureStore.getItemAsync(key);
    if (stored) return stored;
    const plain = await AsyncStorage.getItem(key);
    if (!plain) return null;
    const token = plain.replace(/"/g, '');
    await SecureStore.setItemAsync(key, token);
    await AsyncStorage.removeItem(key);
    return token;
  },
  write: (key: string, token: string) => SecureStore.setItemAsync(key, token),
  remove: (key: string, _token: string) => SecureStore.deleteItemAsync(key),
};
