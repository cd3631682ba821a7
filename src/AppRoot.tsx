import { RootContainer } from './RootContainer';
import { StartupInit } from './StartupInit';

StartupInit.rootInit();

export function AppRoot() {
  return <RootContainer />;
}
