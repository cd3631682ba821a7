import { makeAutoObservable } from 'mobx';
import { AgreementConsentStore } from '../account/AgreementConsentStore';
import { AuthStore } from '../auth/AuthStore';
import { PackageUpdateStore } from './PackageUpdateStore';
import { UpdateStore } from './UpdateStore';

/** The queue of the dialogs that come up by themselves: one at a time, the most pressing first. */
class GlobalModal {
  constructor() {
    makeAutoObservable(this);
  }

  /** The installation of a new app package covers all others. */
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
