import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

/** An iPhone keeps what is protected when the app is deleted, and would log in the next owner. What is plain goes. */
const INSTALLED_KEY = 'installed';

/** The phone's protected storage. A token that an earlier version left in plain storage moves here once. */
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
