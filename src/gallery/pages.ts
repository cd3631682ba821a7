import type { SceneTable } from '../platform/SceneTable';

/** The pages of the gallery by the name in their address. */
export const pages: Record<string, { title: string; load: SceneTable[string] }> = {
  buttons: { title: '按钮', load: () => import('./Buttons').then(m => m.Buttons) },
  rowButtons: { title: '行内按钮', load: () => import('./RowButtons').then(m => m.RowButtons) },
  dialogs: { title: '弹窗与提示', load: () => import('./Dialogs').then(m => m.Dialogs) },
  bars: { title: '导航栏', load: () => import('./Bars').then(m => m.Bars) },
  wheels: { title: '滚轮', load: () => import('./Wheels').then(m => m.Wheels) },
  lists: { title: '分页列表', load: () => import('./Lists').then(m => m.Lists) },
  tabs: { title: '标签列表', load: () => import('./Tabs').then(m => m.Tabs) },
  singleList: { title: '单个列表', load: () => import('./Tabs').then(m => m.SingleList) },
  parts: { title: '拼装页面', load: () => import('./Parts').then(m => m.Parts) },
  formParts: { title: '拼装表单', load: () => import('./FormParts').then(m => m.FormParts) },
  menus: { title: '菜单与选择', load: () => import('./Menus').then(m => m.Menus) },
  bills: { title: '单据卡片', load: () => import('./Bills').then(m => m.Bills) },
  details: { title: '详情页', load: () => import('./Details').then(m => m.Details) },
  fleet: { title: '车辆与司机', load: () => import('./Fleet').then(m => m.Fleet) },
  blocks: { title: '详情与占位', load: () => import('./Blocks').then(m => m.Blocks) },
  requests: { title: '请求核心', load: () => import('./Requests').then(m => m.Requests) },
  list2000: { title: '2000 张卡片', load: () => import('./List2000').then(m => m.List2000) },
  form: { title: '表单', load: () => import('./Forms').then(m => m.Forms) },
  form40: { title: '40 行表单', load: () => import('./Form40').then(m => m.Form40) },
  pictures: { title: '图片', load: () => import('./Pictures').then(m => m.Pictures) },
  documents: { title: '附件', load: () => import('./Documents').then(m => m.Documents) },
  webPages: { title: '网页', load: () => import('./WebPages').then(m => m.WebPages) },
  MailList: { title: '通讯录', load: () => import('../scene/choosers/MailList').then(m => m.MailList) },
};
