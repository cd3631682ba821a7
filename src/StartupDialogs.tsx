import { observer } from 'mobx-react';
import { sceneComponent } from './platform/SceneTable';
import { GlobalModalStore } from './store/GlobalModalStore';
import { PackageUpdateStore } from './store/PackageUpdateStore';

const PackageUpdateModal = sceneComponent(() =>
  import('./scene/startup/PackageUpdateModal').then(m => m.PackageUpdateModal),
);
const HotUpdateModal = sceneComponent(() =>
  import('./scene/startup/HotUpdateModal').then(m => m.HotUpdateModal),
);
const PrivacyConsentModal = sceneComponent(() =>
  import('./scene/startup/PrivacyConsentModal').then(m => m.PrivacyConsentModal),
);
const CertificateExpiryModal = sceneComponent(() =>
  import('./scene/startup/CertificateExpiryModal').then(m => m.CertificateExpiryModal),
);

/** The dialogs that come up by themselves. Each is loaded when its turn comes. */
export const StartupDialogs = observer(() => (
  <>
    {PackageUpdateStore.offer && <PackageUpdateModal />}
    {GlobalModalStore.isShowAutoUpdateModal && <HotUpdateModal />}
    {GlobalModalStore.isShowAgreementModal && <PrivacyConsentModal />}
    {GlobalModalStore.isShowCertificateReturnModal && <CertificateExpiryModal />}
  </>
));
