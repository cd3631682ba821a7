import { BackHandler } from 'react-native';

/** Calls the handler at each press of the phone's back key; false lets the phone close the app. */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
