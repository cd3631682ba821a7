import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useEffect } from 'react';
import { sceneComponent } from '../../platform/SceneTable';
import { Backdrop } from '../dialogs/Backdrop';
import { FadeModal } from '../dialogs/FadeModal';

/** Covers the page while the sheet loads, which without a line it may never do: a tap gives it up. */
function Waiting() {
  useEffect(() => {
    NetWorkStore.tellAnew();
    NetWorkStore.tipsNoNetWork();
  }, []);
  return <Backdrop opacity={0.5} onPress={WheelPicker.close} />;
}

/** Loaded with the first wheel; what a bad line refused is asked for again by the next one. */
const WheelSheet = sceneComponent(() => import('../forms/WheelSheet').then(m => m.WheelSheet), Waiting);

/** Shows the app's one wheel while it is open. */
export const WheelHost = observer(() => (
  <FadeModal visible={!!WheelPicker.wheel} onRequestClose={WheelPicker.close}>
    <WheelSheet />
  </FadeModal>
));
