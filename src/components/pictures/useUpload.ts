import { useContext, useEffect, useState } from 'react';
import { deleteDiskImageFile, type UploadOptions, uploadFile } from '../../api/Files';
import { useIsMounted } from '../useIsMounted';
import { ScreenUploads } from './ScreenUploads';

/** Stores files for a widget, and lets the buttons of its screen wait for them. */
export function useUpload() {
  const screen = useContext(ScreenUploads);
  const isMounted = useIsMounted();
  const [uploading, setUploading] = useState<UploadOptions[]>([]);
  const isUploading = uploading.length > 0;
  // It ends when the form has drawn the new file too: only then may a waiting button send it.
  useEffect(() => (isUploading ? screen.begin() : undefined), [isUploading, screen]);

  /** Hands on the id of the stored file while the widget stands. The user is told of a failure. */
  const upload = async (options: UploadOptions, onStored: (fileId: string) => void) => {
    setUploading(list => [...list, options]);
    const fileId = await uploadFile(options);
    if (!isMounted()) {
      // Nobody will ever name it.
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
