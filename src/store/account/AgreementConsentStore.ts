import { makeAutoObservable } from 'mobx';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { BuildConfig } from '../../platform/BuildConfig';
import { Push } from '../../platform/Push';
import { Storage } from '../../platform/Storage';
import { ThirdParties } from '../../platform/ThirdParties';

const CONSENT_KEY = StorageKeys.storeKey + BuildConfig.clientKey;

/** The user's consent to the privacy policy. A new version of the app asks again. */
class AgreementConsent {
  isShowAgreement = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isCanShow() {
    return this.isShowAgreement;
  }

  setAgreementShowStatus(show: boolean) {
    this.isShowAgreement = show;
  }

  /**
   * After an earlier consent, starts push, WeChat and crash reports. Otherwise asks for it. If the storage cannot be
   * read, does neither.
   */
  async handleLocalAgreementStatus() {
    const version = await Storage.read(CONSENT_KEY).catch(() => undefined);
    if (version === undefined) return;
    if (version?.replace(/"/g, '') === BuildConfig.currentVersion) await this.startThirdParties();
    else this.setAgreementShowStatus(true);
  }

  /** If the consent cannot be stored, nothing starts, and the next start asks again. */
  async handleClickKnow() {
    try {
      await Storage.write(CONSENT_KEY, BuildConfig.currentVersion);
    } catch {
      return;
    }
    await this.startThirdParties();
  }

  private async startThirdParties() {
    if ((await StorageUtil.getStringData(StorageKeys.JPUSH_STATE_KEY)) === 'close') Push.stop();
    ThirdParties.start();
  }
}

export const AgreementConsentStore = new AgreementConsent();
