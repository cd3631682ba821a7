import { observer } from 'mobx-react';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { sceneComponent } from '../../platform/SceneTable';
import { FadeModal } from '../dialogs/FadeModal';

/** Loaded with the first wheel; what a bad line refused is asked for again by the next one. */
const WheelSheet = sceneComponent(() => import('../forms/WheelSheet').then(m => m.WheelSheet));

/** Shows the app's one wheel while it is open. */
export const WheelHost = observer(() => (
  <FadeModal visible={!!WheelPicker.wheel} onRequestClose={WheelPicker.close}>
    <WheelSheet />
  </FadeModal>
));
