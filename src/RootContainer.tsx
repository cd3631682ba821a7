import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AppRouter } from './AppRouter';
import { backAndroidHandler } from './backAndroidHandler';
import { AppFrame } from './components/AppFrame';
import { onBackKey } from './platform/BackKey';
import { UpdateStore } from './store/UpdateStore';

/** What every screen lives inside: the scenes, and above them the dialogs that the start and the server open. */
export function RootContainer() {
  useEffect(() => {
    SplashScreen.hideAsync();
    const stopBack = onBackKey(backAndroidHandler);
    const appState = AppState.addEventListener('change', state => {
      if (state === 'active') UpdateStore.checkUpdate();
    });
    return () => {
      stopBack();
      appState.remove();
    };
  }, []);

  return (
    <AppFrame>
      <StatusBar style="dark" />
      <AppRouter />
    </AppFrame>
  );
}
