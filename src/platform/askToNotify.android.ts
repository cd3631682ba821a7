import { PermissionsAndroid } from 'react-native';

/** Asks the user to let the app show pushes. Older phones show them without a question. */
export const askToNotify = () => {
  PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
};
