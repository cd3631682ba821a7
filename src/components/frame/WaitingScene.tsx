import { observer } from 'mobx-react';
import { ErrorView } from 'qmt-app-basic-module/src/ErrorView';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Router } from '../../platform/Router';
import { ThemeColors } from '../ThemeColors';
import { NavigationBar } from './NavigationBar';

/** Milliseconds after which the user is shown that something is still to come. */
const LONG = 500;
/** Milliseconds after which he may try again: a read that has no answer by then has failed. */
const TOO_LONG = 5500;

/**
 * Stands for a scene whose script or settings still load: its bar, with the way back where there is one. The scene comes
 * by itself, or when the user asks again.
 */
export const WaitingScene = observer(({ load }: { load: () => void }) => {
  const [tries, setTries] = useState(0);
  const [waited, setWaited] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each try has its own time
  useEffect(() => {
    const timers = [LONG, TOO_LONG].map(time => setTimeout(setWaited, time, time));
    return () => timers.forEach(clearTimeout);
  }, [tries]);
  const askAgain = () => {
    NetWorkStore.tellAnew();
    NetWorkStore.tipsNoNetWork();
    setWaited(LONG);
    setTries(tries + 1);
    load();
  };
  const { isConnected, trouble } = NetWorkStore;
  return (
    <>
      {Router.depth > 0 && <NavigationBar />}
      {isConnected && waited < TOO_LONG ? (
        waited === LONG && (
          <ActivityIndicator size="large" color={ThemeColors.color.main_color} style={{ flex: 1 }} />
        )
      ) : (
        <ErrorView
          title={isConnected ? trouble : '网络连接失败'}
          hint={isConnected ? '页面内容尚未加载完成' : '请检查您的网络设置'}
          buttonText="重新加载"
          pressEvent={askAgain}
        />
      )}
    </>
  );
});
