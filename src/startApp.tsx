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

/** Begins to choose the first screen and answers the app's root; nothing is drawn until there is a choice. */
export function startApp() {
  choice = StartupInit.rootInit().then(() => {
    isChosen = true;
  });
  return AppRoot;
}
