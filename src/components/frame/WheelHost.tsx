import { observer } from 'mobx-react';
import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { lazy, Suspense } from 'react';
import { FadeModal } from '../dialogs/FadeModal';

const WheelSheet = lazy(() => import('../forms/WheelSheet').then(m => ({ default: m.WheelSheet })));

/** Shows the app's one wheel while it is open. */
export const WheelHost = observer(() => (
  <FadeModal visible={!!WheelPicker.wheel} onRequestClose={WheelPicker.close}>
    <Suspense fallback={null}>
      <WheelSheet />
    </Suspense>
  </FadeModal>
));
