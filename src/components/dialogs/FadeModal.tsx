import { type ReactNode, useId, useLayoutEffect } from 'react';
import { DialogLayers } from '../frame/DialogLayers';

interface Props {
  visible: boolean;
  /** Called by the back key. Without it, the back key does nothing. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

/** Shows its children above the whole app. They need their own `Backdrop`. */
export function FadeModal({ visible, onRequestClose, children }: Props) {
  const id = useId();
  useLayoutEffect(() => {
    if (visible) DialogLayers.put(id, { content: children, onRequestClose });
    else DialogLayers.remove(id);
  });
  useLayoutEffect(() => () => DialogLayers.remove(id), [id]);
  return null;
}
