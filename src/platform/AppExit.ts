import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

/** Android only puts the app aside; started anew there, it comes back as after any other start. */
export function exitApp() {
  BackHandler.exitApp();
  reloadAppAsync();
}
