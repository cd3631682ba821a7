import { PermissionsAndroid } from 'react-native';

/** Asks the user for permission to show notifications. Older phones need none. */
export const askToNotify = () => {
  PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
};
