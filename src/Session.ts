import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import type { UserInfo } from './api/auth/AccountServiceProxy';
import { AuthFieldSettingStore } from './model/AuthFieldSettingStore';
import { BusinessSettings } from './model/BusinessSettings';
import { CommonRequest } from './model/CommonRequest';
import { LogisticsSettingStore } from './model/LogisticsSettingStore';
import { StorageKeys } from './model/StorageKeys';
import { StorageUtil } from './model/StorageUtil';
import { SysConfigUtils } from './model/SysConfigUtils';
import { AuthStore } from './store/AuthStore';
import { FeedbackStore } from './store/FeedbackStore';
import { HubService } from './store/HubService';
import { MessageStore } from './store/MessageStore';
import { OilCardStore } from './store/OilCardStore';
import { OrderCountStore } from './store/OrderCountStore';
import { PayCenterRouter } from './store/PayCenterRouter';
import { PayStore } from './store/PayStore';
import { TaxStore } from './store/TaxStore';
import { UpdateStore } from './store/UpdateStore';

/** What the beginning, the user and the end of a session mean to the stores that follow it. */
export const Session = {
  start(isRestored: boolean) {
    // What the start has just asked for may be set differently for this user.
    if (!isRestored) {
      LogisticsSettingStore.getServerConfig();
      BusinessSettings.initSetting();
      SysConfigUtils.getSysConfig();
      UpdateStore.checkUpdate();
    }
    PayCenterRouter.catView();
    PayStore.refreshBalance();
    PayStore.getHasWallet();
    OilCardStore.refreshOilCard();
    MessageStore.getNotReadMessageNum();
    CommonRequest.download_city();
    TaxStore.refreshTaxSetting();
    AuthFieldSettingStore.getServerConfig();
    HubService.connect(ApiTokenService.getToken());
  },

  takeUser({ enterpriseId }: UserInfo) {
    AuthStore.setEnterpriseId(enterpriseId);
    if (AuthStore.enterpriseId) AuthStore.getAuthInfo();
  },

  end() {
    HubService.stop();
    AuthStore.clearData();
    StorageUtil.clearData(StorageKeys.enterpriseIdKey);
    FeedbackStore.cleanData();
    MessageStore.forgetCount();
    PayStore.clearPay();
    OilCardStore.clearOilCard();
    OrderCountStore.cleanDta();
  },
};
