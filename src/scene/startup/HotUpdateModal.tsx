import { observer } from 'mobx-react';
import { UpdateStore } from '../../store/startup/UpdateStore';
import { UpdateDialog } from './UpdateDialog';

/** Offers a new version of the app's script. */
export const HotUpdateModal = observer(() => (
  <UpdateDialog
    description={UpdateStore.updateData.des}
    progress={UpdateStore.downProgress}
    isUpdating={UpdateStore.isUpdating}
    isMandatory={UpdateStore.force}
    onInstall={UpdateStore.update}
    onClose={UpdateStore.closeUpdate}
  />
));
