import { Linking } from 'react-native';

/** Opens the dialler with the number in it. */
export const callPhone = (number: string) => {
  Linking.openURL(`tel:${number}`).catch(() => {});
};
