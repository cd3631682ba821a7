import { createSceneStack } from './platform/Router';
import type { SceneTable } from './platform/SceneTable';

const scenes: SceneTable = {
  SplashScene: () => import('./scene/SplashScene').then(m => m.SplashScene),
  LoginScreen: () => import('./scene/account/LoginScreen').then(m => m.LoginScreen),
};

export const AppRouter = createSceneStack(scenes);
