import { makeAutoObservable, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';

/** Whether the platform takes promoter codes. */
class PromoterSetting {
  open = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async getPromoterSetting() {
    try {
      const open = await AuthApi.getPromoterService().getPromoterSetting();
      runInAction(() => {
        this.open = !!open;
      });
    } catch {
      // A failed request leaves the last answer.
    }
  }
}

export const PromoterSettingStore = new PromoterSetting();
