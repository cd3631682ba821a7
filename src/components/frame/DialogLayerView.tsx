import { observer } from 'mobx-react';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { onBackKey } from '../../platform/BackKey';
import { FadeIn } from '../../platform/FadeIn';
import { moveFocus } from '../../platform/Focus';
import { Router } from '../../platform/Router';
import { DialogLayers } from './DialogLayers';

export const DialogLayerView = observer(({ id }: { id: string }) => {
  const view = useRef<View>(null);
  useEffect(() => moveFocus(view.current), []);
  useEffect(
    () =>
      onBackKey(() => {
        DialogLayers.open.get(id)?.onRequestClose?.();
        return true;
      }),
    [id],
  );

  const leave = () => {
    DialogLayers.remove(id);
    Router.recover();
  };

  return (
    <FadeIn ref={view} role="dialog" aria-modal tabIndex={-1}>
      <ErrorBoundary onLeave={leave}>{DialogLayers.open.get(id)?.content}</ErrorBoundary>
    </FadeIn>
  );
});
