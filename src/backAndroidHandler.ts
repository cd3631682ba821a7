import { Router } from './platform/Router';
import { Toast } from './platform/Toast';

/** Milliseconds. A second press within this time closes the app. */
const EXIT_WINDOW = 2000;

let lastBackPressed = -EXIT_WINDOW;

/** The back key closes the top scene. On the last scene, a second press closes the app. */
export function backAndroidHandler() {
  Toast.hide();
  if (Router.depth > 0) {
    Router.pop();
    return true;
  }
  const now = performance.now();
  if (now - lastBackPressed < EXIT_WINDOW) return false;
  lastBackPressed = now;
  Toast.show('再按一次退出应用');
  return true;
}
