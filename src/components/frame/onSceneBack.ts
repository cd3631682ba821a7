import { onBackKey } from '../../platform/BackKey';
import { Router } from '../../platform/Router';

/** Calls the handler, in place of the way back, at each press of the back key on the scene that is open now. */
export function onSceneBack(handler: () => void) {
  const depth = Router.depth;
  return onBackKey(() => {
    // A scene above this one closes by itself.
    if (Router.depth !== depth) return false;
    handler();
    return true;
  });
}
