import { Linking } from 'react-native';

/** Opens the phone's keypad with this number. */
export const callPhone = (number: string) => {
  Linking.openURL(`tel:${number}`).catch(() => {});
};
