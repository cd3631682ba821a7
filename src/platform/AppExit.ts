import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

/**
 * Android keeps the app in the background after `exitApp`. The reload makes it start from its first screen next time.
 */
export function exitApp() {
  BackHandler.exitApp();
  reloadAppAsync();
}
