import { BackHandler } from 'react-native';
import { noteWayBack } from './TouchShield';

/** Calls the handler when the phone's back key is pressed. If the handler answers false, the phone closes the app. */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    noteWayBack();
    return handler();
  });
  return () => subscription.remove();
}
