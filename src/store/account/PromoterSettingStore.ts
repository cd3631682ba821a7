import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import { Setting } from '../../model/settings/Setting';

/** Whether users can enter a promoter code. */
class PromoterSetting {
  open = false;

  readonly setting = new Setting(
    'Promoter',
    () => AuthApi.getPromoterService().getPromoterSetting(),
    open => {
      this.open = !!open;
    },
  );

  constructor() {
    makeAutoObservable(this, { setting: false }, { autoBind: true });
  }

  getPromoterSetting() {
    return this.setting.load();
  }
}

export const PromoterSettingStore = new PromoterSetting();
