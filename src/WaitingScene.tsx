import { observer } from 'mobx-react';
import { ErrorView } from 'qmt-app-basic-module/src/ErrorView';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { NavigationBar } from './components/frame/NavigationBar';
import { Router } from './platform/Router';

/**
 * Stands for a scene whose script still loads: its bar, with the way back where there is one. Without a connection it
 * says so; the scene comes with the line, or when the user asks again.
 */
export const WaitingScene = observer(({ load }: { load: () => void }) => {
  const askAgain = () => {
    NetWorkStore.tellAnew();
    NetWorkStore.tipsNoNetWork();
    load();
  };
  return (
    <>
      {Router.depth > 0 && <NavigationBar />}
      {!NetWorkStore.isConnected && (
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
