import { NavigationBar } from './components/frame/NavigationBar';
import { Router } from './platform/Router';

/** Stands for a scene whose script still loads: its bar, with the way back where there is one. */
export const WaitingScene = () => (Router.depth > 0 ? <NavigationBar /> : null);
