import { useEffect } from 'react';
import { StartupInit } from './StartupInit';

/** Shows nothing while the start finds out whether somebody is logged in. */
export function SplashScene() {
  useEffect(() => {
    StartupInit.init();
  }, []);
  return null;
}
