import * as SplashScreen from 'expo-splash-screen';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { type ComponentType, useEffect, useState } from 'react';
import { AppState, StatusBar } from 'react-native';
import { AppRouter } from './AppRouter';
import { backAndroidHandler } from './backAndroidHandler';
import { AppFrame } from './components/frame/AppFrame';
import { onBackKey } from './platform/BackKey';
import { Toast } from './platform/Toast';
import { whenIdle } from './platform/whenIdle';

SplashScreen.preventAutoHideAsync();

/** The root of all screens: the scenes, and above them the dialogs of `GlobalDialogs`. */
export function RootContainer() {
  const [GlobalDialogs, setGlobalDialogs] = useState<ComponentType>();

  useEffect(() => {
    SplashScreen.hideAsync();
    whenIdle()
      .then(() => import('./GlobalDialogs'))
      .then(module => setGlobalDialogs(() => module.GlobalDialogs));
    const stopBack = onBackKey(backAndroidHandler);
    const appState = AppState.addEventListener('change', async state => {
      Toast.setSeen(state === 'active');
      if (state !== 'active') return DataChanges.pause();
      DataChanges.refreshSoon();
      (await import('./store/startup/UpdateStore')).UpdateStore.checkUpdate();
    });
    return () => {
      stopBack();
      appState.remove();
    };
  }, []);

  return (
    <AppFrame>
      <StatusBar barStyle="dark-content" />
      <AppRouter />
      {GlobalDialogs && <GlobalDialogs />}
    </AppFrame>
  );
}
