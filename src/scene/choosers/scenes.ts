export const choosersScenes = {
  MailList: () => import('./MailList').then(m => m.MailList),
  SelectDate: () => import('./SelectDate').then(m => m.SelectDate),
};
