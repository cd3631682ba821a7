import { useContext, useEffect, useState } from 'react';
import { deleteDiskImageFile, type UploadOptions, uploadFile } from '../../api/Files';
import { useIsMounted } from '../useIsMounted';
import { ScreenUploads } from './ScreenUploads';

/** Uploads files for a component. The buttons of its screen wait for them. */
export function useUpload() {
  const screen = useContext(ScreenUploads);
  const isMounted = useIsMounted();
  const [uploading, setUploading] = useState<UploadOptions[]>([]);
  const isUploading = uploading.length > 0;
  // An effect, so that it ends after the form has the new file: only then may a waiting button send the form.
  useEffect(() => (isUploading ? screen.begin() : undefined), [isUploading, screen]);

  /** Calls `onStored` with the file id. After a failure, the user sees a toast. */
  const upload = async (options: UploadOptions, onStored: (fileId: string) => void) => {
    setUploading(list => [...list, options]);
    const fileId = await uploadFile(options);
    if (!isMounted()) {
      // The form is closed, so the file is not needed.
      if (fileId) deleteDiskImageFile([fileId]);
      return;
    }
    if (fileId) {
      screen.note(fileId);
      onStored(fileId);
    } else screen.fail();
    setUploading(list => list.filter(each => each !== options));
  };

  return { uploading, upload };
}
