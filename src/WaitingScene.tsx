import { observer } from 'mobx-react';
import { ErrorView } from 'qmt-app-basic-module/src/ErrorView';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { NavigationBar } from './components/frame/NavigationBar';
import { ThemeColors } from './components/ThemeColors';
import { Router } from './platform/Router';

/** Milliseconds after which the user is shown that something is still to come. */
const LONG = 500;

/**
 * Stands for a scene whose script still loads: its bar, with the way back where there is one. Without a connection it
 * says so; the scene comes with the line, or when the user asks again.
 */
export const WaitingScene = observer(({ load }: { load: () => void }) => {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, LONG, true);
    return () => clearTimeout(timer);
  }, []);
  const askAgain = () => {
    NetWorkStore.tellAnew();
    NetWorkStore.tipsNoNetWork();
    load();
  };
  return (
    <>
      {Router.depth > 0 && <NavigationBar />}
      {NetWorkStore.isConnected ? (
        isLong && <ActivityIndicator size="large" color={ThemeColors.color.main_color} style={{ flex: 1 }} />
      ) : (
        <ErrorView
          title="网络连接失败"
          hint="请检查您的网络设置"
          buttonText="重新加载"
          pressEvent={askAgain}
        />
      )}
    </>
  );
});
