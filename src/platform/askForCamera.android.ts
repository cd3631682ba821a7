import { PermissionsAndroid } from 'react-native';

/** The web view offers the camera to its pages only if the app may already use it. */
export const askForCamera = () => {
  PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA);
};
