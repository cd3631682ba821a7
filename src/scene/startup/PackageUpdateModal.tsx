import { observer } from 'mobx-react';
import { PackageUpdateStore } from '../../store/startup/PackageUpdateStore';
import { UpdateDialog } from './UpdateDialog';

/** Offers a newer package of the app, which the phone's own installer takes over once it is downloaded. */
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
