import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { type ReactNode, useContext, useId, useLayoutEffect } from 'react';
import { DialogLayers } from '../frame/DialogLayers';

interface Props {
  visible: boolean;
  /** Called by the back key. Without it, the back key does nothing. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

/**
 * Shows its children above the whole app. They need their own `Backdrop`. If the user has opened another page before a late
 * answer shows the dialog, it waits until he is back.
 */
export function FadeModal({ visible, onRequestClose, children }: Props) {
  const id = useId();
  const isInSight = useContext(SceneVisible);
  useLayoutEffect(() => {
    if (visible && isInSight) DialogLayers.put(id, { content: children, onRequestClose });
    else DialogLayers.remove(id);
  });
  useLayoutEffect(() => () => DialogLayers.remove(id), [id]);
  return null;
}
