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

  /**
   * Uploads the chosen file, and calls `onStored` with its id. After a failure, the user sees a toast. Buttons also wait
   * for the choice, because a slow phone needs a second to make a photo smaller.
   */
  const upload = async (
    chosen: UploadOptions | Promise<UploadOptions | undefined>,
    onStored: (fileId: string) => void,
  ) => {
    const endChoice = screen.begin();
    try {
      const options = await chosen;
      if (!options) return;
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
    } catch (reason) {
      // A waiting button must not send the form without this file.
      screen.fail();
      throw reason;
    } finally {
      endChoice();
    }
  };

  return { uploading, upload };
}
