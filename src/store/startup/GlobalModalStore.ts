import { makeAutoObservable } from 'mobx';
import { AgreementConsentStore } from '../account/AgreementConsentStore';
import { AuthStore } from '../auth/AuthStore';
import { PackageUpdateStore } from './PackageUpdateStore';
import { UpdateStore } from './UpdateStore';

/** Decides which of the start's dialogs is shown. There is only one at a time, the most important first. */
class GlobalModal {
  constructor() {
    makeAutoObservable(this);
  }

  /** The dialog for a new app package comes before all others. */
  get isCanShowModal() {
    return !PackageUpdateStore.offer;
  }
  get isShowAutoUpdateModal() {
    return this.isCanShowModal && UpdateStore.isUpdate;
  }
  get isShowAgreementModal() {
    return this.isCanShowModal && !UpdateStore.isUpdate && AgreementConsentStore.isCanShow;
  }
  get isShowCertificateReturnModal() {
    return (
      this.isCanShowModal &&
      !UpdateStore.isUpdate &&
      !AgreementConsentStore.isCanShow &&
      AuthStore.isCertificateReturn
    );
  }
}

export const GlobalModalStore = new GlobalModal();
