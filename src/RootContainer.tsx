import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { AppRouter } from './AppRouter';
import { backAndroidHandler } from './backAndroidHandler';
import { AppFrame } from './components/AppFrame';
import { CommonModal } from './components/CommonModal';
import type { ModalEnum } from './components/ModalEnum';
import { onBackKey } from './platform/BackKey';
import { Hub } from './platform/Hub';
import { sceneComponent } from './platform/SceneTable';

const StartupDialogs = sceneComponent(() => import('./StartupDialogs').then(m => m.StartupDialogs));

/** What every screen lives inside: the scenes, and above them the dialogs that the start and the server open. */
export function RootContainer() {
  const modal = useRef<CommonModal>(null);

  useEffect(() => {
    SplashScreen.hideAsync();
    const showModal = (content: string, type: ModalEnum, onSubmit: () => void) =>
      modal.current?.showModal({
        type,
        content,
        onSubmit,
        backdropPressToClose: false,
        blankBackPress: false,
      });
    Hub.onMessage(async message => {
      const { ServerEventDispatcher } = await import('./ServerEventDispatcher');
      ServerEventDispatcher.handleEvent(message.method, message, showModal);
    });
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
      <StatusBar style="dark" />
      <AppRouter />
      <StartupDialogs />
      <CommonModal ref={modal} />
    </AppFrame>
  );
}
