import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useEffect } from 'react';
import { sceneComponent } from '../../platform/SceneTable';
import { Backdrop } from '../dialogs/Backdrop';
import { FadeModal } from '../dialogs/FadeModal';

/** Covers the page while the script of the wheel is loading. Without a network it never ends, so a tap closes it. */
function Waiting() {
  useEffect(() => {
    NetWorkStore.tellAnew();
    NetWorkStore.tipsNoNetWork();
  }, []);
  return <Backdrop opacity={0.5} onPress={WheelPicker.close} />;
}

/** Loaded when the first wheel opens. If that fails, the next wheel tries again. */
const WheelSheet = sceneComponent(() => import('../forms/WheelSheet').then(m => m.WheelSheet), Waiting);

/** Shows the wheel of `WheelPicker` while it is open. */
export const WheelHost = observer(() => (
  <FadeModal visible={!!WheelPicker.wheel} onRequestClose={WheelPicker.close}>
    <WheelSheet />
  </FadeModal>
));
