import type { SceneTable } from '../platform/SceneTable';

/** The pages of the gallery by the name in their address. */
export const pages: Record<string, { title: string; load: SceneTable[string] }> = {
  buttons: { title: '按钮', load: () => import('./Buttons').then(m => m.Buttons) },
  dialogs: { title: '弹窗与提示', load: () => import('./Dialogs').then(m => m.Dialogs) },
  bars: { title: '导航栏', load: () => import('./Bars').then(m => m.Bars) },
  wheels: { title: '滚轮', load: () => import('./Wheels').then(m => m.Wheels) },
  lists: { title: '分页列表', load: () => import('./Lists').then(m => m.Lists) },
  list2000: { title: '2000 张卡片', load: () => import('./List2000').then(m => m.List2000) },
};
