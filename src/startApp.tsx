import { useEffect, useState } from 'react';
import { RootContainer } from './RootContainer';
import { StartupInit } from './StartupInit';

let isChosen = false;
let choice: Promise<void> | undefined;

function AppRoot() {
  const [isReady, setReady] = useState(isChosen);
  useEffect(() => {
    choice?.then(() => setReady(true));
  }, []);
  return isReady ? <RootContainer /> : null;
}

/** Starts choosing the first screen. The app draws nothing until that is done. */
export function startApp() {
  choice = StartupInit.rootInit().then(() => {
    isChosen = true;
  });
  return AppRoot;
}
