import { ModalEnum } from './components/dialogs/ModalEnum';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import { BusinessSettings } from './model/settings/BusinessSettings';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import type { HubMessage } from './platform/Hub';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { LoginStore } from './store/account/LoginStore';
import { FeedbackStore } from './store/mine/FeedbackStore';
import { MessageStore } from './store/mine/MessageStore';
import { PayStore } from './store/pay/PayStore';
import { UpdateStore } from './store/startup/UpdateStore';

/** Shows an alert over everything, which only its button closes. */
type ShowModal = (content: string, type: ModalEnum, onSubmit: () => void) => void;

// biome-ignore lint/suspicious/noExplicitAny: every event has data of its own, and may come without
type Handler = (data: any, showModal: ShowModal) => void;

const openScene = (scene: 'MainScreen' | 'LoginScreen' | 'ModifyPwd') => () => {
  if (Router.currentScene !== scene) Router.reset(scene);
};

const ignore: Handler = () => {};

const reloadUserInfo: Handler = () => LoginStore.getUserInfo();

const reloadSettings: Handler = () => {
  LogisticsSettingStore.getServerConfig();
  BusinessSettings.initSetting();
  GetAppInfoUtils.getAppInfo();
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
  ['Auth.Car.GetCarDetail', ignore],
  ['Auth.Driver.GetDriverDetail', ignore],
  ['Auth.EnterPrise.GetEnterpriseDetail', reloadUserInfo],
  ['Auth.DriverStatusInDriverTeam', reloadUserInfo],
  ['Auth.UpdateDriverTeamStatus', reloadUserInfo],
  ['Auth.NotifyUserOffline', forceLogout],
  ['Auth.AccountInfo.CheckUserPassExpire', remindOfPassword],
  ['System.ClientConfig.Modify', () => SysConfigUtils.getSysConfig()],
  ['System.FieldsConfig.Modify', data => AuthFieldSettingStore.getServerConfig(data)],
  ['System.Version.Push', () => UpdateStore.checkUpdate()],
  ['Bill.SettingItems.Modify', reloadSettings],
  [
    'Auth.NewWebMessage',
    () => {
      FeedbackStore.hasNewFeedMessage();
      MessageStore.getNotReadMessageNum();
    },
  ],
  [
    'Pay',
    () => {
      PayStore.getMyBankEx();
      PayStore.getBalance();
    },
  ],
]);

/** Does what the server's events ask for; an unknown one is dropped. */
export const ServerEventDispatcher = {
  handleEvent(method: string, { data }: HubMessage, showModal: ShowModal) {
    eventMap.get(method)?.(data, showModal);
  },
};
