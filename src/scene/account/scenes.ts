import { LoginScreen } from './LoginScreen';

export const accountScenes = {
  LoginScreen: { Scene: LoginScreen },
  ModifyPwd: () => import('./ModifyPwd').then(m => m.ModifyPwd),
  WXBindPhoe: () => import('./WXBindPhoe').then(m => m.WXBindPhoe),
  RegScreen: () => import('./RegScreen').then(m => m.RegScreen),
  ForgetPassword: () => import('./ForgetPassword').then(m => m.ForgetPassword),
};
