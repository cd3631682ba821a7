import * as SplashScreen from 'expo-splash-screen';
import { useEffect, useState } from 'react';
import { AppState, StatusBar } from 'react-native';
import { AppRouter } from './AppRouter';
import { backAndroidHandler } from './backAndroidHandler';
import { AppFrame } from './components/AppFrame';
import { onBackKey } from './platform/BackKey';
import { sceneComponent } from './platform/SceneTable';
import { StartupInit } from './StartupInit';

const GlobalDialogs = sceneComponent(() => import('./GlobalDialogs').then(m => m.GlobalDialogs));

/** What every screen lives inside: the scenes, and above them the dialogs that the start and the server open. */
export function RootContainer() {
  const [isUp, setUp] = useState(false);

  useEffect(() => {
    SplashScreen.hideAsync();
    StartupInit.init().then(() => setUp(true));
    const stopBack = onBackKey(backAndroidHandler);
    const appState = AppState.addEventListener('change', async state => {
      if (state === 'active') (await import('./store/UpdateStore')).UpdateStore.checkUpdate();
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
      {isUp && <GlobalDialogs />}
    </AppFrame>
  );
}
