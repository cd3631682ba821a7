import { type ReactNode, useId, useLayoutEffect } from 'react';
import { DialogLayers } from '../frame/DialogLayers';

interface Props {
  visible: boolean;
  /** Run by the back key; without it the overlay stays. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

/** Draws its children over the whole app, wherever it stands itself. They bring their own backdrop. */
export function FadeModal({ visible, onRequestClose, children }: Props) {
  const id = useId();
  useLayoutEffect(() => {
    if (visible) DialogLayers.put(id, { content: children, onRequestClose });
    else DialogLayers.remove(id);
  });
  useLayoutEffect(() => () => DialogLayers.remove(id), [id]);
  return null;
}
