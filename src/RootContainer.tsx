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
import { ServerEventDispatcher } from './ServerEventDispatcher';
import { StartupDialogs } from './StartupDialogs';
import { UpdateStore } from './store/UpdateStore';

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
    Hub.onMessage(message => ServerEventDispatcher.handleEvent(message.method, message, showModal));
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
      <StartupDialogs />
      <CommonModal ref={modal} />
    </AppFrame>
  );
}
