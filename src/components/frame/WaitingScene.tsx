import { observer } from 'mobx-react';
import { ErrorView } from 'qmt-app-basic-module/src/ErrorView';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Router } from '../../platform/Router';
import { ThemeColors } from '../ThemeColors';
import { NavigationBar } from './NavigationBar';

/** Milliseconds until the user sees that the scene is still loading. */
const LONG = 500;
/** Milliseconds until he can try again. By then, the requests have timed out. */
const TOO_LONG = 5500;

/**
 * Shown while a scene's script or settings are loading: a title bar, so that the user can go back. The scene appears by
 * itself. If it takes too long, the user can try again.
 */
export const WaitingScene = observer(({ load, trouble }: { load: () => void; trouble?: string }) => {
  const [tries, setTries] = useState(0);
  const [waited, setWaited] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each try starts the timers again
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
  const { isConnected } = NetWorkStore;
  return (
    <>
      {Router.depth > 0 && <NavigationBar />}
      {isConnected && waited < TOO_LONG ? (
        waited === LONG && (
          <ActivityIndicator size="large" color={ThemeColors.color.main_color} style={{ flex: 1 }} />
        )
      ) : (
        <ErrorView
          title={isConnected ? (trouble ?? NetWorkStore.trouble) : '网络连接失败'}
          hint={isConnected ? '页面内容尚未加载完成' : '请检查您的网络设置'}
          buttonText="重新加载"
          pressEvent={askAgain}
        />
      )}
    </>
  );
});
