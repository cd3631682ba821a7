import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { ModalEnum } from './components/dialogs/ModalEnum';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import type { HubMessage } from './platform/Hub';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { StartupData } from './StartupData';
import { LoginStore } from './store/account/LoginStore';
import { UpdateStore } from './store/startup/UpdateStore';

/** Shows an alert that only its button closes. */
type ShowModal = (content: string, type: ModalEnum, onSubmit: () => void) => void;

// biome-ignore lint/suspicious/noExplicitAny: every event has data of its own, and may come without
type Handler = (data: any, showModal: ShowModal) => void;

const openScene = (scene: 'MainScreen' | 'LoginScreen' | 'ModifyPwd') => () => {
  if (Router.currentScene !== scene) Router.reset(scene);
};

const forceLogout: Handler = (data, showModal) => {
  LoginStore.cleanUserInfo();
  showModal(data?.msg || '您的登录已失效，请重新登录', ModalEnum.Alert, openScene('LoginScreen'));
};

const remindOfPassword: Handler = (data, showModal) => {
  if (!data?.passwordIsExpire) return;
  if (data.isForceModifyPassword) {
    showModal('您的密码已到期，请修改密码登录。', ModalEnum.Alert, openScene('ModifyPwd'));
  } else {
    Toast.info('您的密码已到期，请及时修改密码。');
  }
};

const eventMap = new Map<string, Handler>([
  ['Auth.NotifyUserOffline', forceLogout],
  ['Auth.AccountInfo.CheckUserPassExpire', remindOfPassword],
  [
    'System.FieldsConfig.Modify',
    data =>
      data ? AuthFieldSettingStore.refreshData(data) : StartupData.renew('System.FieldsConfig.Modify'),
  ],
  ['System.Version.Push', () => UpdateStore.checkUpdate()],
]);

/** Handles events from the server. If one has changed data of the whole app, lists and pages refresh too. */
export const ServerEventDispatcher = {
  handleEvent(method: string, { data }: HubMessage, showModal: ShowModal) {
    const handler = eventMap.get(method);
    if (handler) return handler(data, showModal);
    if (StartupData.renew(method)) DataChanges.refreshSoon();
  },
};
