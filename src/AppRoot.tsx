import { useState } from 'react';
import { RootContainer } from './RootContainer';
import { StartupInit } from './StartupInit';

export function AppRoot() {
  // Once, before anything is drawn.
  useState(StartupInit.rootInit);
  return <RootContainer />;
}
