import { observer } from 'mobx-react';
import { PackageUpdateStore } from '../../store/startup/PackageUpdateStore';
import { UpdateDialog } from './UpdateDialog';

/** Offers a new app package. The phone's installer opens after the download. */
export const PackageUpdateModal = observer(() => (
  <UpdateDialog
    description={PackageUpdateStore.offer?.updateInfo}
    progress={PackageUpdateStore.downProgress}
    isUpdating={PackageUpdateStore.isUpdating}
    isMandatory={!!PackageUpdateStore.offer?.isMandatory}
    onInstall={PackageUpdateStore.install}
    onClose={PackageUpdateStore.refuse}
  />
));
