import { WaitingScene } from './components/frame/WaitingScene';
import { createSceneStack } from './platform/Router';
import type { ScenesOf, SceneTable } from './platform/SceneTable';
import { SplashScene } from './SplashScene';
import { accountScenes } from './scene/account/scenes';
import { authScenes } from './scene/auth/scenes';
import { billsScenes } from './scene/bills/scenes';
import { carrierScenes } from './scene/carrier/scenes';
import { choosersScenes } from './scene/choosers/scenes';
import { fleetScenes } from './scene/fleet/scenes';
import { mineScenes } from './scene/mine/scenes';
import { payScenes } from './scene/pay/scenes';
import { sourceScenes } from './scene/source/scenes';

/** All scenes by their keys. The app starts with the first one. */
const scenes = {
  SplashScene: { Scene: SplashScene },
  MainScreen: () => import('./MainScreen').then(m => m.MainScreen),
  ...accountScenes,
  ...mineScenes,
  ...fleetScenes,
  ...sourceScenes,
  ...carrierScenes,
  ...billsScenes,
  ...authScenes,
  ...payScenes,
  ...choosersScenes,
} satisfies SceneTable;

declare module './platform/SceneTable' {
  interface Scenes extends ScenesOf<typeof scenes> {}
}

export const AppRouter = createSceneStack(scenes, WaitingScene);
