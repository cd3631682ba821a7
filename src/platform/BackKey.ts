import { BackHandler } from 'react-native';

/** Calls the handler when the phone's back key is pressed. If the handler answers false, the phone closes the app. */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
