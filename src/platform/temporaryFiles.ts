import { Directory, File, Paths } from 'expo-file-system';

const OWN = 'Temporary';

/** The folders with temporary files. All but `OWN` belong to the camera and to the file choosers. */
const folders = [OWN, 'Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker'];

/** A temporary file that another app on the phone may open. */
export function temporaryFile(name: string) {
  const folder = new Directory(Paths.cache, OWN);
  folder.create({ idempotent: true });
  return new File(folder, name);
}

/** Deletes the temporary files of the last run. They may be identity cards and contracts. */
export function deleteTemporaryFiles() {
  for (const name of folders) {
    try {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    } catch {
      // The next start tries again.
    }
  }
}
