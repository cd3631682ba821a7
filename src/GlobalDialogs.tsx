import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { CommonModal } from './components/dialogs/CommonModal';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { Hub } from './platform/Hub';
import { deleteTemporaryFiles } from './platform/temporaryFiles';
import './Session';
import { ServerEventDispatcher } from './ServerEventDispatcher';
import { StartupData } from './StartupData';
import { ReAuthChoice } from './scene/mine/ReAuthChoice';
import { CertificateExpiryModal } from './scene/startup/CertificateExpiryModal';
import { HotUpdateModal } from './scene/startup/HotUpdateModal';
import { PackageUpdateModal } from './scene/startup/PackageUpdateModal';
import { PrivacyConsentModal } from './scene/startup/PrivacyConsentModal';
import { AgreementConsentStore } from './store/account/AgreementConsentStore';
import { AuthStore } from './store/auth/AuthStore';
import { GlobalModalStore } from './store/startup/GlobalModalStore';
import { PackageUpdateStore } from './store/startup/PackageUpdateStore';
import { UpdateStore } from './store/startup/UpdateStore';

/** Shows alerts from the server. The user must press their button to close them. */
function ServerMessages() {
  const modal = useRef<CommonModal>(null);
  useEffect(() => {
    Hub.onMessage(message =>
      ServerEventDispatcher.handleEvent(message.method, message, (content, type, onSubmit) =>
        modal.current?.showModal({
          type,
          content,
          onSubmit,
          backdropPressToClose: false,
          blankBackPress: false,
        }),
      ),
    );
  }, []);
  return <CommonModal ref={modal} />;
}

/**
 * Dialogs that the app opens by itself, on top of every scene. The question for consent must come before the user begins
 * to type. Their scripts come with it: after a new build, a page that is still open finds none of the old ones.
 */
export const GlobalDialogs = observer(() => {
  useEffect(() => {
    AgreementConsentStore.handleLocalAgreementStatus();
    GlobalDataUtils.getJsVersionCodeFromStore();
    GlobalDataUtils.getAreaFromStore();
    GlobalDataUtils.getEnumsFromStore();
    UpdateStore.checkUpdate();
    StartupData.loadMissing();
    deleteTemporaryFiles();
  }, []);
  return (
    <>
      <ServerMessages />
      {PackageUpdateStore.offer && <PackageUpdateModal />}
      {GlobalModalStore.isShowAutoUpdateModal && <HotUpdateModal />}
      {GlobalModalStore.isShowAgreementModal && <PrivacyConsentModal />}
      {GlobalModalStore.isShowCertificateReturnModal && <CertificateExpiryModal />}
      {AuthStore.showReSetAuthModal && <ReAuthChoice />}
    </>
  );
});
