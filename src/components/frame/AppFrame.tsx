import { observer } from 'mobx-react';
import { LoadingNotice } from 'qmt-app-basic-module/src/LoadingNotice';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import type { ReactNode } from 'react';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { TouchShield } from '../../platform/TouchShield';
import { UsableArea } from '../../platform/UsableArea';
import { DialogLayers } from './DialogLayers';
import { DialogLayerView } from './DialogLayerView';
import { Layer } from './Layer';
import { ToastHost } from './ToastHost';
import { WheelHost } from './WheelHost';

SceneRouter.push = Router.push as typeof SceneRouter.push;
// After an action, a list may open while the toast still shows the result. The loading toast must not replace it.
LoadingNotice.show = () => (Toast.isSaying ? () => {} : Toast.loading('加载中...'));

/** Draws the whole app: the scenes, the open dialogs above them, and the toast on top. */
export const AppFrame = observer(({ children }: { children: ReactNode }) => {
  const dialogs = [...DialogLayers.open.keys()];
  return (
    <UsableArea>
      <Layer covered={dialogs.length > 0}>{children}</Layer>
      {dialogs.map((id, index) => (
        <Layer key={id} covered={index < dialogs.length - 1}>
          <DialogLayerView id={id} />
        </Layer>
      ))}
      <WheelHost />
      <TouchShield page={DialogLayers.changes} />
      <ToastHost />
    </UsableArea>
  );
});
